namespace Wendlow.Server;

/// What a game saves is taken as said. But the public part goes to everybody, so it is small, clean and of the kind that other games can read.
/// The ids of her accounts stay private, but the service reads them as texts.
static class SaveCheck
{
    const int LongestText = 100, MostTexts = 10_000;
    const int LargestMember = 4 << 10, LargestHistory = 128 << 10;

    /// These grow with every day, city or card.
    static readonly string[] Histories = ["CurrentJourney", "DailyStreakData", "Currencies"];

    static readonly string[] Stamps = ["PlayerScoreTimestamp", "LastSessionEnded", "PurchasedPassExpiresAt"];
    static readonly string[] Words = ["Username", "CountryCode", "CountryName", "TeamId", "CurrentLanguage", .. SignInApi.Ids];
    static readonly string[] Records = ["UserProfileData", .. Histories];

    /// Refuses the changes, or cleans their texts in place.
    public static void Apply(JsonObject changes)
    {
        foreach (var path in PublicMembers.Numbers)
            Expect(changes, path, "whole number", it => IsWhole(it, wide: Stamps.Contains(path)));
        foreach (var path in Words)
            Expect(changes, path, "text", it => it.GetValueKind() == JsonValueKind.String);
        foreach (var path in Records)
            Expect(changes, path, "record", it => it is JsonObject);
        Expect(changes, "useDevMode", "flag", it => it.GetValueKind() is JsonValueKind.True or JsonValueKind.False);
        foreach (var path in PublicMembers.Paths)
        {
            Clean(At(changes, path));
            var largest = Histories.Any(it => PublicMembers.Touch(it, path)) ? LargestHistory : LargestMember;
            Limits.AtMost(largest, Json.Write(At(changes, path)).Length, $"bytes in {path}");
        }
        // Nothing of it can be seen, so she keeps the name that she had.
        if ((string?)changes["Username"] == "")
            changes.Remove("Username");
    }

    static JsonNode? At(JsonObject document, string path) => path.Split('.').Aggregate((JsonNode?)document, (node, name) => (node as JsonObject)?[name]);

    static void Expect(JsonObject changes, string path, string kind, Func<JsonNode, bool> fits)
    {
        if (At(changes, path) is { } value && !fits(value))
            throw new Refusal(Refused.Unreadable, $"{path} is no {kind}");
    }

    static bool IsWhole(JsonNode node, bool wide) => node is JsonValue value && (wide ? value.TryGetValue(out long _) : value.TryGetValue(out int _));

    static void Clean(JsonNode? member)
    {
        var texts = TextsIn(member).ToArray();
        Limits.AtMost(MostTexts, texts.Length, "texts in a public member");
        foreach (var text in texts)
            if (Texts.Clean((string)text!, LongestText) is var clean && clean != (string)text!)
                text.ReplaceWith(clean);
    }

    static IEnumerable<JsonNode> TextsIn(JsonNode? node) => node switch
    {
        JsonObject record => record.SelectMany(it => TextsIn(it.Value)),
        JsonArray list => list.SelectMany(TextsIn),
        _ => node?.GetValueKind() == JsonValueKind.String ? [node] : [],
    };
}
