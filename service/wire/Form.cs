using System.Globalization;

namespace Wendlow.Server;

/// The fields of a content request. What is missing or no number reads as 0, what is missing or no text as empty.
sealed class Form(JsonObject fields, string root, Func<string, int> added)
{
    const int LongestClaim = 64, LongestKept = 100;

    /// Call it before anything new is put into a list that forgets its oldest. From one address comes a tenth of it at most until the service
    /// starts again, or she would push out what others have left there.
    public void Adds(string list, int most) => Limits.AtMost(most / 10, added(list), $"new rows for {list} from one address");

    /// Asks for the cities with all that belongs to them.
    public static Form Everything(Uri root, long locale = 0)
    {
        var fields = new JsonObject { ["locale_id"] = locale.ToString(CultureInfo.InvariantCulture) };
        foreach (var part in new[] { "options", "backdrops", "landmarks", "locals", "souvenirs", "jobs" })
            fields["include_" + part] = "1";
        return new(fields, root.ToString(), _ => 0);
    }

    /// The number of one wish for something that is given only once. A repeated wish carries the same.
    public string Claim => Texts.Clean(Text("claim"), LongestClaim);

    /// These fields as short, clean texts, fit for keeping.
    public JsonObject Pick(params string[] names) => new(names.Select(it => KeyValuePair.Create<string, JsonNode?>(it, Texts.Clean(Text(it), LongestKept))));

    public bool Has(string field) => fields.ContainsKey(field);

    public string Text(string field) => fields[field] is { } value && value.GetValueKind() == JsonValueKind.String ? (string)value! : "";

    public long Number(string field) => long.TryParse(Text(field), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public bool Flag(string field) => Text(field) == "1";

    public HashSet<long> Numbers(string field) =>
        [.. Text(field).Split(',').Select(it => long.TryParse(it, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    /// The full address of something that this service serves, as this caller reaches it.
    public string Address(string path) => path == "" ? "" : root + path;
}
