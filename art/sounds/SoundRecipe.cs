namespace Workshop;

/// How a sound of content/sounds.json is made. A beat lasts that many seconds; a loop ends where it begins; room is the echo of the place.
sealed record SoundRecipe(string Name, string[] Parts, double Beat = .1, bool Loop = false, double Room = 0)
{
    static readonly JsonSerializerOptions Lenient = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static IEnumerable<Piece> All(string file)
    {
        SoundRecipe[] recipes;
        try
        {
            recipes = JsonSerializer.Deserialize<SoundRecipe[]>(File.ReadAllText(file), Lenient)!;
        }
        catch (JsonException wrong)
        {
            throw new Fault($"content/sounds.json cannot be read: {wrong.Message}");
        }
        return recipes.Select(it => new Piece($"sounds/{it.Name}.wav",
            $"{string.Join('\n', it.Parts)} {it.Beat} {it.Loop} {it.Room} {Studio.Edition}", () => Studio.Record(it)));
    }
}
