using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Wendlow;

namespace Tests.Startup;

/// Closing the game and starting it again changes nothing that is hers. What the start has changed by the time the home screen comes is an error.
/// It is made when the game closes. Who was killed has `saved` nothing then, and finds what the service has got `since` that time.
sealed class SameJourney(DateTime since, JObject? saved = null) : IFlowStackListener
{
    /// After a longer time things have grown, ended or begun.
    static readonly TimeSpan SoonEnough = TimeSpan.FromMinutes(1);

    JObject? _before = saved;

    public async Task Watch(FlowStackHandle screens)
    {
        await Game.Until(() => WendlowUserDataManager.HasData, Game.RunToken);
        _before ??= Document();
        screens.FlowStack!.AddFlowListener(this);
    }

    public void OnPush(FlowStack stack, IBaseViewController screen)
    {
        stack.RemoveFlowListener(this);
        // A newcomer who closed it on her way sets out anew.
        if (WendlowUserDataManager.WasFirstStart || _before!.SelectToken("Currencies.currencies") == null)
            return;
        if ((OlvixApi.AssumedBackendTime - since).Duration() < SoonEnough && Differences(_before, Document()).ToList() is { Count: > 0 } differences)
            Log.Error($"The start has changed {string.Join(", ", differences)}.");
    }

    public void OnClose(FlowStack stack, IBaseViewController screen) { }

    /// As it would be stored.
    public static JObject Document()
    {
        WendlowUserDataManager.CurrentPages();
        return JObject.Parse(JsonConvert.SerializeObject(WendlowUserDataManager.Data));
    }

    static IEnumerable<string> Differences(JToken? before, JToken? after) => (before, after) switch
    {
        _ when JToken.DeepEquals(before, after) => [],
        (JObject old, JObject now) => Names(old).Union(Names(now)).SelectMany(name => Differences(old[name], now[name])),
        (JArray old, JArray now) when ByType(old) is { } owned => Differences(owned, ByType(now)),
        _ => [$"{(after ?? before)!.Path} from {Text(before)} to {Text(after)}"],
    };

    static IEnumerable<string> Names(JObject parent) => parent.Properties().Select(property => property.Name);

    static string Text(JToken? token) => token?.ToString(Formatting.None) ?? "nothing";

    /// The order of balances says nothing, and what she has none of may be missing.
    static JObject? ByType(JArray balances) => balances.All(it => it is JObject balance && balance.ContainsKey("_typeName"))
        ? new(balances.Where(it => (int?)it["_amount"] != 0).Select(it => new JProperty($"{it["_typeName"]} {it["id"]}", it)))
        : null;
}
