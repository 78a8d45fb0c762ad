namespace Wendlow.Content;

/// The light, colours and scenery in which a city's board stands on its table.
public sealed class CityLook
{
    internal CityLook(Row row)
    {
        Name = row.Unique("look", "name", row.Text("name"));
        Cities = row.Texts("cities", 0).ToArray();
        Light = row.Color("light");
        (Above, Below) = (row.Color("above"), row.Color("below"));
        Haze = row.Color("haze");
        Aurora = row.Has("aurora") ? row.Color("aurora") : null;
        Sky = row.Colors("sky", 3, 3);
        Hills = row.Colors("hills", 2, 2);
        Cloth = row.Color("cloth");
        Board = row.Color("board");
        Ground = row.Colors("ground", 2, 2);
        Specks = row.Colors("specks", 1, 9);
        Path = row.Color("path");
        Water = row.Color("water");
        Accent = row.Color("accent");
        Houses = row.One("houses", it => new HouseLook(it));
        Cards = row.Pictures("cards", 9, 9);
    }

    public string Name { get; }

    /// The names of the cities that look like this.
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
    public string Board { get; }

    /// Top and side.
    public IReadOnlyList<string> Ground { get; }
    public IReadOnlyList<string> Specks { get; }
    public string Path { get; }
    public string Water { get; }
    public string Accent { get; }
    public HouseLook Houses { get; }

    /// Two large ones, two smaller ones, three trees, a small thing and a boat.
    public IReadOnlyList<string> Cards { get; }
}
