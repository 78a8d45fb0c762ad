using System.Text;

namespace Workshop;

/// The files that say what to make. A file that cannot be read names itself.
sealed class ContentFolder(string path)
{
    const string Own = "art:";

    static readonly JsonSerializerOptions Lenient = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    public string[] Icons => [.. Pictures.Where(it => !it.StartsWith(Own))];

    public string[] Drawings => [.. Pictures.Where(it => it.StartsWith(Own)).Select(it => it[Own.Length..])];

    public SoundRecipe[] Sounds => ReadAll<SoundRecipe>("sounds");

    /// Ships too: the game reads from it which sounds there are, which are music and which are loops.
    public Piece SoundList
    {
        get
        {
            var list = JsonSerializer.Serialize(ReadAll<JsonElement>("sounds"));
            return new("sounds/sounds.json", list, () => Encoding.UTF8.GetBytes(list));
        }
    }

    public CityPlan[] Cities => [.. In("cities").Select(Read<CityPlan>)];

    public LookPlan[] Looks => Read<LookPlan[]>("looks.json");

    /// Several features may name the same one.
    IEnumerable<string> Pictures => ReadAll<string>("pictures").Distinct();

    IEnumerable<string> In(string folder) =>
        Directory.GetFiles(Path.Combine(path, folder), "*.json").Select(it => $"{folder}/{Path.GetFileName(it)}").Order(StringComparer.Ordinal);

    T[] ReadAll<T>(string folder) => [.. In(folder).SelectMany(Read<T[]>)];

    T Read<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(path, file)), Lenient)!;
        }
        catch (JsonException wrong)
        {
            throw new Fault($"content/{file} cannot be read: {wrong.Message}");
        }
    }
}
