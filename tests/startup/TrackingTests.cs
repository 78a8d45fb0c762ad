using Tests.Service;
using Wendlow;

namespace Tests.Startup;

/// What the service hears of a game.
public sealed class TrackingTests : WholeGame
{
    static KolvaneTrackingController Tracking => KolvaneTrackingController.Instance!;

    [Fact]
    public void After_ten_rounds_every_gain_and_cost_is_listed_with_its_reason_and_no_secret_is_in_the_log()
    {
        var log = new List<string>();
        Loop.Logged += line => log.Add(line.ToString());
        BeginAtHome();
        ClaimLevels();
        // With all landmarks seen, no round is a whole tour.
        WendlowUserDataManager.CurrentJourney.CompletedBoards[0].LandmarkIndex = BoardController.CurrentCityConfig.SightItems.Count;
        for (var round = 0; round < 10; round++)
        {
            Player.Tap("Roll");
            Loop.StepUntil(() => !BoardCamera.Instance!.Enabled);
            for (var glance = 0; glance < 200 && !BoardCamera.Instance!.Enabled; glance++)
            {
                if (RightAnswerInSight is { } answer)
                    Player.Tap(answer.Box.Center);
                else if (Player.VisibleTexts().Contains("Continue"))
                    Player.Tap("Continue");
                Player.Wait(0.5f);
            }
            // A tap on something that was just leaving may have reached the tabs below.
            if (HomeScreen.CurrentController != HomeScreen.HomeViewTabViewController)
                Player.Tap("Board");
        }

        var events = Reported();
        foreach (var type in new[] { "Cash", "Dice", "ShieldItemConfig" })
            Assert.Equal(Owned(type), Sum(events, "CurrencyGot", type) - Sum(events, "CurrencyUsed", type));
        Assert.Superset(new HashSet<string?> { "Roll", "Jump Reward", "Question" }, events.Select(it => it["reason"]).ToHashSet());
        Assert.All(events.Where(it => it.Name.StartsWith("Currency")), it => Assert.NotEmpty(it["reason"]!));
        Assert.Equal(10, events.Count(it => it.Name == "Roll_Dice" && it["Landing_Tile"] != null && it["Level"] != null));
        Assert.Contains(events, it => it.Name == "question" && (it["answer"], it["j_id"], it["q_type"]) == ("1", "-1", "CityQuestion"));
        Assert.Equal("100", events.Single(it => it.Name == "session_start_info")["Currency_2"]);
        Assert.Equal(["BeginLoading", "PassLoading", "FirstRoll", "QuestionAnswer"],
            events.Where(it => it.Name == "Onboarding_Phase").OrderBy(it => int.Parse(it["Phase_Order"]!)).Select(it => it["Phase_Name"]).Take(4));
        Assert.DoesNotContain(log, line => new[] { World.ApiSecret, World.ApplicationKey, World.AnalyticsSecret }.Any(line.Contains));
    }

    [Fact]
    public void Phases_and_low_memory_are_told_once_and_milestones_also_to_the_providers()
    {
        BeginAtHome();
        App.WarnOfLowMemory();
        App.WarnOfLowMemory();
        Tracking.OnLandmarkCompleted(0);
        Tracking.OnLandmarkCompleted(0);
        Tracking.OnTravel("7", chooseDestination: false, fromWorldMap: true, unlockPurchase: false);
        var start = new DateTime(2030, 5, 1);
        Tracking.LogGameEventEnded(new Race(), start, start.AddHours(48.5));
        Tracking.LogGameEventStarted(null, start, start);

        var events = Reported();
        Assert.Single(events, it => it.Name == "low_memory");
        Assert.Single(events, it => it["Phase_Name"] == "CompletedLandmark");
        // She had no choice, so nothing is told of how she chose.
        var travel = events.Single(it => it.Name == "Travel");
        Assert.Equal(("7", "False", null), (travel["Destination"], travel["PurchaseCityEnabled"], travel["FromWorldMap"]));
        Assert.Equal(2, events.Count(it => it.Name == "Travel_1" && it.Provider != null));
        var scheduled = WendlowManager.EventConfig.FeatureSchedules.Select(it => it.TypeName);
        Assert.Equal("48", events.Single(it => it.Name.StartsWith("Event_") && !scheduled.Contains(it["Name"]))["Duration"]);
    }

    static int Sum(List<ReportedEvent> events, string name, string type) =>
        events.Where(it => it.Name == name && it["Currency_Type"] == type).Sum(it => int.Parse(it["Amount"]!));

    sealed class Race : IFeature
    {
        public string TypeName => "Race";
        public bool IsEnabled => true;

        public bool GetConditionsEvaluation() => true;
    }
}
