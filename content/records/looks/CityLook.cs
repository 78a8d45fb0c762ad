namespace Wendlow.Content;

/// The light, colours and scenery in which a city's board stands on its table.
public sealed class CityLook
{
    internal CityLook(JsonEntry entry)
    {
        Name = entry.Unique("look", "name", entry.Text("name"));
        Cities = entry.Texts("cities", 0).ToArray();
        Light = entry.Color("light");
        Above = entry.Color("above");
        Below = entry.Color("below");
        Haze = entry.Color("haze");
        Aurora = entry.Has("aurora") ? entry.Color("aurora") : null;
        Sky = entry.Colors("sky", 3, 3);
        Hills = entry.Colors("hills", 2, 2);
        Cloth = entry.Color("cloth");
        Weave = entry.TextOrNone("weave");
        Soil = entry.TextOrNone("soil");
        Flake = entry.TextOrNone("flake");
        Board = entry.Color("board");
        Ground = entry.Colors("ground", 2, 2);
        Specks = entry.Colors("specks", 1, 9);
        Path = entry.Color("path");
        Water = entry.Color("water");
        Accent = entry.Color("accent");
        Waters = entry.Choice("waters", Enum.GetValues<WaterKind>());
        Drink = entry.Choice("drink", Enum.GetValues<DrinkKind>());
        Pocket = entry.Choice("pocket", Enum.GetValues<PocketKind>());
        Skyline = entry.Has("skyline") ? entry.Pictures("skyline", 3, 9) : [];
        Houses = Skyline.Count == 0 ? entry.One("houses", it => new HouseLook(it)) : null;
        Air = entry.Has("air") ? entry.Pictures("air", 2, 2) : ["art:gull", "art:hot-air-balloon"];
        Clouds = !entry.Has("clouds") || entry.Flag("clouds");
        Cards = entry.Pictures("cards", 9, 9);
    }

    public string Name { get; }

    /// The names of the cities or far places that look like this.
    public IReadOnlyList<string> Cities { get; }
    public string Light { get; }

    /// What the sky and the table throw on things.
    public string Above { get; }
    public string Below { get; }
    public string Haze { get; }

    /// Where it is night, curtains of this colour hang in the sky.
    public string? Aurora { get; }

    /// From the top down.
    public IReadOnlyList<string> Sky { get; }
    public IReadOnlyList<string> Hills { get; }
    public string Cloth { get; }

    /// The pattern of the cloth; for a far place also that of its soil, and what falls there. The build draws pictures of them.
    public string? Weave { get; }
    public string? Soil { get; }
    public string? Flake { get; }
    public string Board { get; }

    /// Top and side.
    public IReadOnlyList<string> Ground { get; }
    public IReadOnlyList<string> Specks { get; }
    public string Path { get; }
    public string Water { get; }
    public string Accent { get; }
    public WaterKind Waters { get; }

    /// What lies on the cloth beside the board.
    public DrinkKind Drink { get; }
    public PocketKind Pocket { get; }

    /// Where nobody builds houses, the pictures of `Skyline` stand in their place.
    public HouseLook? Houses { get; }
    public IReadOnlyList<string> Skyline { get; }

    /// What flies over the table: a small thing in a flock, and a large one.
    public IReadOnlyList<string> Air { get; }
    public bool Clouds { get; }

    /// The pictures on the cards that stand round the board: two large ones, two smaller ones, three trees, a small thing and a boat.
    public IReadOnlyList<string> Cards { get; }
}

public enum WaterKind { River, Canal, Loops, Strait, Delta, Bay, Lake, Ponds, Craters }

public enum DrinkKind { Coffee, Tea, Mug, Bowl, Coconut, Flask }

public enum PocketKind { Pencil, Chopsticks, Magnifier, Sunglasses, Coins }
