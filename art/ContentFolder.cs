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

    /// Names of our own drawings.
    public string[] Drawings => [.. Pictures.Where(it => it.StartsWith(Own)).Select(it => it[Own.Length..])];

    public SoundRecipe[] Sounds => Read<SoundRecipe[]>("sounds.json");

    /// Ships too: the game reads from it how loud each sound plays, and with which others.
    public Piece SoundList => new("sounds/sounds.json", File.ReadAllText(SoundFile), () => File.ReadAllBytes(SoundFile));

    public CityPlan[] Cities =>
        [.. Directory.GetFiles(Path.Combine(path, "cities"), "*.json").Order().Select(it => Read<CityPlan>("cities/" + Path.GetFileName(it)))];

    string[] Pictures => Read<string[]>("pictures.json");

    string SoundFile => Path.Combine(path, "sounds.json");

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
