using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// All that the game is made of. The files are read and checked once, at the start; a mistake in them stops it with one line.
/// Translations wait until somebody asks for them.
public sealed partial class GameContent
{
    static readonly Lazy<GameContent> Files = new(() => Load(Folder));

    readonly Dictionary<string, City> _cityFiles = [];

    GameContent(ContentFolder files, Known known)
    {
        known.Pictures = Names(files.In("pictures").SelectMany(file => files.Token(file)));
        known.Sounds = Names(files.In("sounds").SelectMany(file => files.Token(file)).Select(it => it["name"]!));
        Pictures = [.. known.Pictures];
        Countries = files.ReadList("countries.json", it => new Country(it));
        known.Pictures.UnionWith(Countries.Select(it => "flag:" + it.Code.ToLowerInvariant()));
        Items = [.. files.In("items").SelectMany(file => files.ReadList(file, it => new ItemLook(it)))];
        known.ItemTypes.UnionWith(Items.Select(it => it.Type));
        Settings = ReadSettings(files, known);
        Texts = ReadTexts(files, English);
        foreach (var file in files.In("questions"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            known.Categories[name] = files.Read(file, it => new QuestionCategory(it, name));
        }
        Questions = known.Categories;
        Cities = ReadCities(files);
        Looks = files.ReadList("looks.json", it => new CityLook(it));
        if (Cities.FirstOrDefault(city => !Looks.Any(it => it.Cities.Contains(city.Name))) is { } plain)
            throw new ContentFault("looks.json", 1, "", "cities", $"no look names {plain.Name}");
        World = files.Read("world.json", it => new WorldLook(it));
        Levels = ReadLevels(files);
        Boards = files.Read("boards.json", it => new Boards(it));
        Cosmetics = files.Read("cosmetics.json", it => new Cosmetics(it));
        Chance = files.ReadList("chance.json", it => new ChanceCard(it, Cities));
        ReadSpecials(files, known);
        ReadOthers(files);
        FindLanguages(files);
    }

    public static string Folder => Path.Combine(AppContext.BaseDirectory, "content");

    /// What the files hold that ship with the game. The game and its service share it.
    public static GameContent Shipped => Files.Value;

    /// The names of all icons, and those of our own drawings with "art:" before them.
    public IReadOnlyList<string> Pictures { get; }

    public IReadOnlyList<ItemLook> Items { get; }

    /// The remote values by their keys.
    public IReadOnlyDictionary<string, JToken> Settings { get; }

    /// The English texts by their keys.
    public IReadOnlyDictionary<string, string> Texts { get; }

    /// The categories by name, as in "paris-easy".
    public IReadOnlyDictionary<string, QuestionCategory> Questions { get; }

    /// In the order of the journey.
    public IReadOnlyList<City> Cities { get; }
    public IReadOnlyList<CityLook> Looks { get; }
    public WorldLook World { get; }
    public IReadOnlyList<Level> Levels { get; }
    public Boards Boards { get; }
    public IReadOnlyList<Country> Countries { get; }
    public Cosmetics Cosmetics { get; }
    public IReadOnlyList<ChanceCard> Chance { get; }

    public City? CityOf(long id) => Cities.FirstOrDefault(it => it.Id == id);

    public CityLook LookOf(string city) => Looks.First(it => it.Cities.Contains(city));

    /// The line about the first mistake in the shipped files, or why they cannot be read.
    public static string? FindFault()
    {
        try
        {
            _ = Shipped;
            return null;
        }
        catch (ContentFault fault)
        {
            return fault.Message;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }

    public static GameContent Load(string folder)
    {
        var known = new Known();
        return new(new(folder, known), known);
    }

    static HashSet<string> Names(IEnumerable<JToken> texts) => [.. texts.Select(it => (string)it!)];

    static IReadOnlyDictionary<string, JToken> ReadSettings(ContentFolder files, Known known)
    {
        var settings = files.Merged("settings");
        // Overrides may name products of their own. The game logs each name that it does not know. "Empty" is a gap in a list of rewards.
        foreach (var (file, setting) in settings.Where(it => it.Field.Name != "EconomyOverride"))
            foreach (var type in setting.Descendants().OfType<JProperty>().Where(it => it.Name == "ItemTypeName"))
                if ((string?)type.Value is var name && name != "Empty" && !known.ItemTypes.Contains(name ?? ""))
                    throw new ContentFault(file, JsonEntry.LineOf(type), type.Path, type.Name, $"there is no item type {type.Value}");
        return settings.ToDictionary(it => it.Field.Name, it => it.Field.Value);
    }

    IReadOnlyList<City> ReadCities(ContentFolder files)
    {
        // A local says something after every step of help, so there are as many sayings as steps to pay for.
        int[] helpSteps = [HelpSteps("OnboardingHelpCityCosts"), HelpSteps("HelpCityCosts")];
        foreach (var file in files.In("cities"))
            _cityFiles.Add(file, files.Read(file, it =>
            {
                var city = new City(it, helpSteps);
                var near = _cityFiles.Values.FirstOrDefault(other => float.Hypot(other.Map[0] - city.Map[0], other.Map[2] - city.Map[2]) < 0.1f);
                return near is null ? city : throw it.Fault("map", $"is too close to {near.Name}: nobody could tap both pins");
            }));
        return [.. _cityFiles.Values.OrderBy(it => it.Order)];
    }

    int HelpSteps(string costs) =>
        Settings.GetValueOrDefault("CityEconomy")?[costs] is JArray { Count: > 0 } steps ? steps.Count
            : throw new ContentFault("settings/cities.json", 1, "CityEconomy", costs, "should be a list with at least one entry");

    static IReadOnlyList<Level> ReadLevels(ContentFolder files)
    {
        var last = 0;
        return files.ReadList("levels.json", it =>
        {
            var level = new Level(it);
            if (level.Goal <= last)
                throw it.Fault("goal", $"should be above {last}, the goal before it");
            last = level.Goal;
            return level;
        });
    }
}
