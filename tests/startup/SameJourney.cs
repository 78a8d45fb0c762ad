using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Wendlow;

namespace Tests.Startup;

/// Closing the game and starting it again changes nothing that is hers. What the start has changed by the time the home screen comes is an error,
/// unless it has `expected` words in it. The document is compared with what was `saved`, or else with what the start has found.
sealed class SameJourney(string[] expected, JObject? saved) : IFlowStackListener
{
    JObject? _before = saved;

    public async Task Watch(FlowStackHandle screens)
    {
        await Game.Until(() => WendlowUserDataManager.HasData, Game.RunToken);
        _before ??= Document();
        screens.FlowStack!.AddFlowListener(this);
    }

    public void OnPush(FlowStack stack, IBaseViewController screen)
    {
        if (screen is not HomeViewController)
            return;
        stack.RemoveFlowListener(this);
        // Who has no balances yet sets out for the first time.
        if (_before!.SelectToken("Currencies.currencies") == null)
            return;
        foreach (var change in Differences(_before, Document()).Where(change => !expected.Any(words => $" {change}".Contains($" {words} "))))
            Log.Error($"The start has changed {change}.");
    }

    public void OnClose(FlowStack stack, IBaseViewController screen) { }

    /// The document as it would be stored.
    public static JObject Document()
    {
        WendlowUserDataManager.CurrentPages();
        return JObject.Parse(JsonConvert.SerializeObject(WendlowUserDataManager.Data));
    }

    static IEnumerable<string> Differences(JToken? before, JToken? after) => (before, after) switch
    {
        _ when JToken.DeepEquals(before, after) => [],
        (JObject old, JObject now) when !old.ContainsKey("_typeName") => Names(old).Union(Names(now)).SelectMany(name => Differences(old[name], now[name])),
        (JArray old, JArray now) when ByType(old) is { } owned => Differences(owned, ByType(now)),
        _ => [$"{NameOf((after ?? before)!)} from {Text(before)} to {Text(after)}"],
    };

    static IEnumerable<string> Names(JObject parent) => parent.Properties().Select(property => property.Name);

    static string NameOf(JToken changed) => (string?)changed.SelectToken("_typeName") ?? changed.Path;

    static string Text(JToken? token) => token is null or { Type: JTokenType.Null } ? "nothing" : token.ToString(Formatting.None);

    /// The order of balances says nothing, and what she has none of may be missing.
    static JObject? ByType(JArray balances) => balances.All(it => it is JObject balance && balance.ContainsKey("_typeName"))
        ? new(balances.Where(it => (int?)it["_amount"] != 0).Select(it => new JProperty($"{it["_typeName"]}{it["id"]}", it)))
        : null;
}
