/*
 * Reads each JSON file in the cities folder into a plan, and turns malformed JSON into a Fault
 * that names the file.
 */
namespace Workshop;

/// What the pictures of a city are composed of.
sealed record CityPlan(int Id, CityPlan.View Scene, CityPlan.Sight[] Landmarks, CityPlan.Local[] Locals)
{
    static readonly JsonSerializerOptions Lenient = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public sealed record View(string Sky, string Ground, string[] Icons);
    public sealed record Sight(int No, string Picture);
    public sealed record Local(int No, string Thing, string Color);

    /// <summary>
    /// Names sort as text, so 10.json comes before 2.json.
    /// </summary>
    public static CityPlan[] All(string folder) =>
        [.. Directory.GetFiles(Path.Combine(folder, "cities"), "*.json").Order().Select(file => Read(file))];

    static CityPlan Read(string file)
    {
        try
        {
            // A property that the file leaves out arrives as null or 0, without an exception.
            return JsonSerializer.Deserialize<CityPlan>(File.ReadAllText(file), Lenient)!;
        }
        catch (JsonException wrong)
        {
            throw new Fault($"content/cities/{Path.GetFileName(file)} cannot be read: {wrong.Message}");
        }
    }
}
