using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;

namespace Tests.Startup;

/// Closing the game and starting it again changes nothing that is hers, but for what was due meanwhile. All else goes to `changes`. The whole document is
/// compared twice, when the home screen begins and when its buttons are there, with what was `saved`, or else with what the start has found.
sealed partial class SameJourney(JObject? saved, List<Change> changes, Func<string> database) : IFlowStackListener
{
    readonly HashSet<string> _told = [];
    JObject? _before = saved;
    HomeViewController _home = null!;
    DateTime _begun;

    public async Task Watch(FlowStackHandle screens)
    {
        await Game.Until(() => WendlowUserDataManager.HasData, Game.RunToken);
        _before ??= Document();
        _begun = OlvixApi.AssumedBackendTime;
        screens.FlowStack!.AddFlowListener(this);
    }

    public void OnPush(FlowStack stack, IBaseViewController screen)
    {
        if (screen is not HomeViewController home)
            return;
        stack.RemoveFlowListener(this);
        // Who has no balances yet sets out for the first time.
        if (_before!.SelectToken("Currencies.currencies") == null)
            return;
        _home = home;
        Compare();
        CompareOnceShown().Forget();
    }

    public void OnClose(FlowStack stack, IBaseViewController screen) { }

    async Task CompareOnceShown()
    {
        await Game.Until(() => Scene.First<HomeView>(hidden: true) != null, Game.RunToken);
        var view = _home.GetView();
        view.ShownSwitched += Look;
        // On a slow machine the buttons may be there already.
        Look();

        void Look()
        {
            if (!view.Shown)
                return;
            view.ShownSwitched -= Look;
            Compare();
        }
    }

    void Compare()
    {
        var differences = Differences(_before, Document()).ToList();
        changes.AddRange(differences.Where(it => _told.Add($"{it}") && !WasDue(it, differences)));
    }

    /// The document as it would be stored.
    public static JObject Document()
    {
        WendlowUserDataManager.CurrentPages();
        return JObject.Parse(JsonConvert.SerializeObject(WendlowUserDataManager.Data));
    }

    static int AmountOf(JToken? token) => (int?)(token is JObject balance ? balance["_amount"] : token) ?? 0;

    public static IEnumerable<Change> Differences(JToken? before, JToken? after) => (before, after) switch
    {
        _ when JToken.DeepEquals(before, after) || IsNone(before) && IsNone(after) => [],
        (JObject old, JObject now) when !old.ContainsKey("_typeName") => Names(old).Union(Names(now)).SelectMany(name => Differences(old[name], now[name])),
        // New pages, and lists of dates or counters, have begun empty.
        (not JObject, JObject now) when now.ContainsKey("Items") || now.HasValues && now.Values().All(it => it.Type == JTokenType.Integer) =>
            Differences(new JObject(), now),
        (not JArray, JArray { HasValues: true } now) when ByType(now) is { } owns => Differences(new JObject(), owns),
        (JArray old, JArray now) when ByType(old) is { } owned && ByType(now) is { } owns => Differences(owned, owns),
        _ => [new(NameOf((after ?? before)!), before, after)],
    };

    static IEnumerable<string> Names(JObject parent) => parent.Properties().Select(property => property.Name);

    static string NameOf(JToken changed) => (string?)changed.SelectToken("_typeName") ?? changed.Path;

    /// The order of balances says nothing.
    static JObject? ByType(JArray balances) => balances.All(it => it is JObject balance && balance.ContainsKey("_typeName"))
        ? new(balances.Select(it => new JProperty($"{it["_typeName"]}{it["id"]}", it)))
        : null;

    /// What she has none of may be missing. A quest without progress is still there.
    static bool IsNone(JToken? token) => token is null or JContainer { Count: 0 }
        || token is JObject balance && (int?)balance["_amount"] == 0 && !balance.ContainsKey("id");
}

sealed record Change(string Name, JToken? Before, JToken? After)
{
    public override string ToString() => $"{Name} from {Text(Before)} to {Text(After)}";

    static string Text(JToken? token) => token is null or { Type: JTokenType.Null } ? "nothing" : token.ToString(Formatting.None);
}
