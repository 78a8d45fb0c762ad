using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;

namespace Tests.Startup;

/// Closing the game and starting it again changes nothing that is hers, but for what was due meanwhile. All else that the start has changed by the time
/// the home screen comes goes to `changes`. The document is compared with what was `saved`, or else with what the start has found.
sealed class SameJourney(JObject? saved, List<Change> changes) : IFlowStackListener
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
        var differences = Differences(_before, Document()).ToList();
        changes.AddRange(differences.Where(it => !WasDue(it, differences)));
    }

    public void OnClose(FlowStack stack, IBaseViewController screen) { }

    /// The document as it would be stored.
    public static JObject Document()
    {
        WendlowUserDataManager.CurrentPages();
        return JObject.Parse(JsonConvert.SerializeObject(WendlowUserDataManager.Data));
    }

    /// What grows back has grown by what the time brings, and a week, month or season is over. Language and keys are those of the machine.
    bool WasDue(Change it, List<Change> differences)
    {
        var now = OlvixApi.AssumedBackendTime;
        return it.Name switch
        {
            "CurrentLanguage" => Is(Terms.ActiveLanguage),
            // Each start registers the machine for messages.
            "FirebaseTokens" => JToken.DeepEquals(it.After, new JArray([.. it.Before ?? new JArray(), Preferences.Device.Text("Push_Token")!])),
            "WeeklyPeriod" => Is(now.GetWeekPeriodInt()),
            "WeeklyScore" => Is(0) && Was("WeeklyPeriod") != $"{now.GetWeekPeriodInt()}",
            "MonthlyPeriod" => Is(now.GetMonthPeriodInt()),
            "MonthlyScore" => Is(0) && Was("MonthlyPeriod") != $"{now.GetMonthPeriodInt()}",
            "DailyQuests" => HasCounted(it, differences),
            "PurchasedPassExpiresAt" or "GoldPass" or "DiamondPass" or "GoldToDiamondPass" => IsOver("PurchasedPassExpiresAt") && AmountOf(it.After) == 0,
            _ => GainOf(it) != null,
        };

        string? Was(string member) => (string?)_before![member];

        bool Is(object value) => $"{it.After}" == $"{value}";

        bool IsOver(string member) => long.Parse(Was(member)!) is > 0 and var end && end <= now.ToUnixTimestamp();
    }

    /// A quest asks her to collect something, and that has grown.
    static bool HasCounted(Change quest, List<Change> differences) => quest is { Before: JObject before, After: JObject after }
        && differences.Find(it => it.Name == (string?)before.SelectToken("$..itemTypeName")) is { } growing && GainOf(growing) is { } gain
        && JToken.DeepEquals(after, new JObject(before) { ["_amount"] = AmountOf(before) + gain });

    /// None when the balance is not exactly what the time has made of it.
    static int? GainOf(Change balance)
    {
        if (balance is not { Before: JObject before, After: JObject after } || balance.Name.GetItemFactory() is not IRechargingItemConfig growing)
            return null;
        var item = before.ToObject<RechargingItem>()!;
        var end = Math.Min((long)after["_timestamp"]!, OlvixApi.AssumedBackendTime.Ticks);
        var gain = growing.Recharge(item, Math.Max(0, end - item.Timestamp) / growing.TimePerUnit.Ticks, growing.MinAmount);
        return JToken.DeepEquals(after, new JObject(before) { ["_amount"] = item.Amount, ["_timestamp"] = item.Timestamp }) ? gain : null;
    }

    static int AmountOf(JToken? token) => (int?)(token is JObject balance ? balance["_amount"] : token) ?? 0;

    public static IEnumerable<Change> Differences(JToken? before, JToken? after) => (before, after) switch
    {
        _ when JToken.DeepEquals(before, after) || IsNone(before) && IsNone(after) => [],
        (JObject old, JObject now) when !old.ContainsKey("_typeName") => Names(old).Union(Names(now)).SelectMany(name => Differences(old[name], now[name])),
        (JArray old, JArray now) when ByType(old) is { } owned => Differences(owned, ByType(now)),
        _ => [new(NameOf((after ?? before)!), before, after)],
    };

    static IEnumerable<string> Names(JObject parent) => parent.Properties().Select(property => property.Name);

    static string NameOf(JToken changed) => (string?)changed.SelectToken("_typeName") ?? changed.Path;

    /// The order of balances says nothing.
    static JObject? ByType(JArray balances) => balances.All(it => it is JObject balance && balance.ContainsKey("_typeName"))
        ? new(balances.Select(it => new JProperty($"{it["_typeName"]}{it["id"]}", it)))
        : null;

    /// What she has none of may be missing. A quest without progress is still there.
    static bool IsNone(JToken? token) => token is null || token is JObject balance && (int?)balance["_amount"] == 0 && !balance.ContainsKey("id");
}

sealed record Change(string Name, JToken? Before, JToken? After)
{
    public override string ToString() => $"{Name} from {Text(Before)} to {Text(After)}";

    static string Text(JToken? token) => token is null or { Type: JTokenType.Null } ? "nothing" : token.ToString(Formatting.None);
}
