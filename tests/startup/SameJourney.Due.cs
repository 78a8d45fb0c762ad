using LiveOps;
using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;

namespace Tests.Startup;

/// What a start may change, and to what: what grows back has grown by what the time brings, a day, week, month or season is over and the next one has
/// begun. Language and keys are those of the machine.
partial class SameJourney
{
    const string TravelPass = TravelPassEventContent.StoredName;

    /// In seconds. Tests play faster than the service's clock goes, and a start puts the game's clock right.
    const int ClockIsPutRight = 60;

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
            "PlayerScoreTimestamp" => Has("PlayerScore") && IsAbout(now),
            "DailyResetDate" => IsPast(it.Name) && IsAbout(now + DeviceClock.Local.GetRemainingTimeUntilEndOfDay()),
            "WeeklyResetDate" => IsWeekOver() && IsAbout(now.AddDays(7)),
            "DaysInARowTracker" => IsPast("DailyResetDate") && AmountOf(it.After) == AmountOf(it.Before) + 1,
            "DailyQuests" => HasCounted(it, differences) || (IsPast("DailyResetDate") || Has("WasFirstStart")) && IsNext(Quests.DailiesQuestListConfig),
            "WeeklyQuests" => IsWeekOver() && IsNext(Quests.WeeklyGoalConfig),
            "Currencies.QuestSystem.LastGivenId" => Is(differences.Where(other => other.Name.EndsWith("Quests")).Max(quest => (int?)quest.After?["id"]) + 1),
            // Who closed the game on her first flight lands now, and is shown how to roll.
            "WasFirstStart" => Is(false),
            "Currencies.Onboarding" => Has("WasFirstStart") && JToken.DeepEquals(it.After, JObject.Parse("""{ "SeenOnboardings": ["FirstRoll:3"] }""")),
            "PurchasedPassExpiresAt" => IsOver(it.Name) && Is(0),
            "GoldPass" or "DiamondPass" or "GoldToDiamondPass" => (IsOver("PurchasedPassExpiresAt") || HasTurned(TravelPass)) && AmountOf(it.After) == 0,
            "PassId" => HasTurned(TravelPass) && IsNextNumber(),
            "Currencies.CurrentPassTierGoals" => HasTurned(TravelPass) && Is(""),
            "PiggyBankCoins" => HasTurned("PiggyBankOffer") && AmountOf(it.After) == 0,
            "ActiveEvents.teamEventsUserData" => Has("TeamId") && Is(null),
            _ => it.Name.Split('.') switch
            {
                ["Currencies", "FeatureActivations", var name] => IsPeriodOf(_home.EventFeatureController, name),
                ["Currencies", "offerFeatureActivations", var name] => IsPeriodOf(_home.OfferFeatureController, name),
                ["Currencies", var run] when run.EndsWith("_Timestamp") => HasTurned(run[..^10]) && IsAbout(now),
                ["Currencies", var run] when run.EndsWith("_Activations") => HasTurned(run[..^12]) && IsNextNumber(),
                ["PassSeasons", var pass] => HasTurned(pass) && IsNextNumber(),
                // An entry comes when its period is over. One that waits for standings goes when they have come.
                ["WaitingPeriods", var wait] => wait.EndsWith("Pending") && Is(null) || Starts.Any(start => Is(start.Value) && HasTurned(start.Name)),
                ["ActiveEvents", ..] => AreEventsDue(Has("TeamId")),
                // Points at a far place are the team's.
                [var points] when points.StartsWith("sd_") => Has("TeamId") && AmountOf(it.After) == 0,
                [var balance] when HasTurned(balance) => AmountOf(it.After) == 0 && !$"{it.After}".Contains("true"),
                _ => GainOf(it) != null || WasRaided(it, differences),
            },
        };

        string? Was(string member) => (string?)_before![member];

        bool Is(object? value) => $"{it.After}" == $"{value}";

        bool Has(string name) => differences.Exists(other => other.Name == name);

        bool IsPast(string member) => long.Parse(Was(member)!) <= now.ToUnixTimestamp();

        // The game has set it while it started.
        bool IsAbout(DateTime time) => Math.Abs((long)it.After! - time.ToUnixTimestamp()) <= Math.Abs((now - _begun).TotalSeconds) + ClockIsPutRight;

        bool IsNextNumber() => Is(((int?)it.Before ?? 0) + 1);

        bool IsWeekOver() => IsPast("WeeklyResetDate") || differences.Exists(quest => quest.Name == "WeeklyQuests" && (bool?)quest.Before?["claimed"] == true);

        // A quest goes only when another one comes, on which nothing is done yet, but for the right answers that she has given in a row.
        bool IsNext(QuestListConfig list) => it switch
        {
            { Before: null, After: JObject fresh } => list.CityTaskItemConfigs.Any(goal =>
                JToken.DeepEquals(fresh, JObject.FromObject(new QuestItem(RunOf(goal), it.Name, (int)fresh["id"]!) { Condition = goal }))),
            { After: null } => differences.Count(quest => quest.Name == it.Name && quest.After == null)
                == differences.Count(quest => quest.Name == it.Name && quest.Before == null),
            _ => false,
        };

        int RunOf(IQuestConditionConfig goal) => goal.ConditionTypeName != Quests.QuestionStreakTracker.TypeName ? 0
            : Math.Min(AmountOf(_before!.SelectToken("$..[?(@._typeName=='QuestionStreak')]")), goal.TargetAmount - 1);

        // What runs is remembered with the start of its period.
        bool IsPeriodOf(EventFeatureController features, string name)
        {
            var running = features.IsFeatureActive(name) ? features.FeatureScheduler.GetActiveFeatures().First(feature => feature.TypeName == name) : null;
            return running is IPeriodConfig period ? Is(period.StartTime(now).ToUnixTimestamp()) : running == null ? Is(null) : IsAbout(now);
        }

        // Tests play faster than the service's clock goes: what began late in the last run begins once more.
        bool HasTurned(string feature) => Has("Currencies.FeatureActivations." + feature) || Has("Currencies.offerFeatureActivations." + feature)
            || Starts.Any(start => start.Name == feature && IsSinceStart((long)start.Value));

        bool IsOver(string member) => long.Parse(Was(member)!) is > 0 and var end && end <= now.ToUnixTimestamp();
    }

    bool IsSinceStart(long time) => time >= _begun.ToUnixTimestamp() - ClockIsPutRight;

    IEnumerable<JProperty> Starts => (_before!.SelectToken("Currencies.FeatureActivations") as JObject)?.Properties() ?? [];

    QuestsViewController Quests => _home.HomeViewTabViewController.QuestsScreen;

    /// Her events go on as they were, but that points which waited have reached the service, and that each hour she meets others on the board.
    bool AreEventsDue(bool hasLostTeam)
    {
        var id = WendlowUserDataManager.GetCurrentCityGameEvent().Id;
        var (before, now) = (EventsIn(_before!), EventsIn(Document()));
        if (hasLostTeam)
            before.TeamEventsUserData = now.TeamEventsUserData;
        foreach (var waiting in before.Where(it => now.GetEventData(it.EventId)?.HasPendingScore == false))
        {
            waiting.SetSent(waiting.PendingScore, waiting.PendingRound);
        }
        if (JToken.DeepEquals(JObject.FromObject(before), JObject.FromObject(now)))
            return true;
        var place = now.GetEventData(id);
        before.RemoveEventData(id);
        now.RemoveEventData(id);
        if (!JToken.DeepEquals(JObject.FromObject(before), JObject.FromObject(now)))
            return false;
        // She has left the others, and the service has not answered yet.
        if (place == null)
            return true;
        using var documents = new Wendlow.Server.Documents(database());
        var groups = new Wendlow.Server.EventGroups(documents);
        var fresh = new PVPEventUserData(id) { GroupId = place.GroupId, JoinedTimestamp = place.JoinedTimestamp };
        // The answer may also have come right after the last save, so it does not matter when she joined.
        return JToken.DeepEquals(JObject.FromObject(place), JObject.FromObject(fresh))
            && groups.Get(place.GroupId) is { } group && group.EventId == id && groups.RowOf(group, OlvixApi.PlayerID) != null;

        static EventsUserData EventsIn(JObject document) => document["ActiveEvents"]?.ToObject<EventsUserData>() ?? new();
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
}
