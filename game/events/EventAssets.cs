namespace Wendlow;

partial class Assets
{
    public EventAssets Events => field ??= new(_catalogue, this);
}

/// The events, and where their points are kept.
public sealed class EventAssets(Catalogue assets, Assets all)
{
    const int SecondsToRead = 8;

    public EventFeatureController EventFeatureController => assets.Get<EventFeatureController>();

    /// A schedule of the table runs once a content of its name is listed here.
    public EventConfigScriptableObject EventConfig => assets.Get<EventConfigScriptableObject>(it =>
    {
        all.Races.ReadGoals(all.Content.Events);
        it.FeatureSchedules =
            [.. all.Content.Events.SelectMany(weekly => weekly.TimedSchedules()), all.Streak.Schedule, all.Destinations.Schedule, .. all.Passes.Schedules];
        it.EventContent =
        [
            all.Streak.DailyStreakEventContent, .. all.Passes.Contents, .. all.Destinations.Contents,
            all.League.LeagueEventContent, all.AirLift.AirLiftEventContent, all.Gate.GateEventContent,
            all.Races.RaceEventContent, all.Races.CrewBattleEventContent, all.TeamRace.TeamRaceEventContent, all.Chest.TeamChest,
            all.Balloon.HotAirBalloonEventContent,
        ];
    });

    /// Right answers win points in these, once for each die staked unless the event `CountsAnswersOnce`.
    /// At landmarks and in jobs the points are at stake until the next checkpoint.
    public IReadOnlyList<BaseGameEvent> ScoredByAnswers =>
    [
        all.League.LeagueEventContent, all.Gate.GateEventContent,
        all.Races.RaceEventContent, all.Races.CrewBattleEventContent, all.TeamRace.TeamRaceEventContent,
    ];

    public PVPEventCurrencyTransactor EventPoints => assets.Get<PVPEventCurrencyTransactor>();
    public LocalEventCurrencyTransactor LocalEventPoints => assets.Get<LocalEventCurrencyTransactor>(it => it.SaveDataPageName = "event_currencies");

    public EventsDevMenuTab DevEventsMenu => assets.Get<EventsDevMenuTab>(it =>
    {
        it.Name = "Events";
        it.Icon = Picture.Shipped("trophy");
        it.Events = all.Content.Events;
    });

    /// She hears of its next start, and a few hours before it ends. The texts are the event's own.
    static void Remind(BaseGameEvent content)
    {
        var texts = content.TypeName.Replace("EventContent", "");
        content.SchedulePushOnStart = content.SchedulePushOnEnd = true;
        content.PushStartTerm = texts + "/Starts";
        content.PushEndTerm = texts + "/EndsSoon";
        content.PushEndInterval = 3;
    }

    /// All rules on one page, since she wants to see the standings.
    public static HowToPlayView Rules(string title, params IReadOnlyList<(Picture Icon, string Term)> rules) =>
        new(Terms.Get(title), new HowToPlayPageView(new RuleList(rules)) { PageTime = SecondsToRead * rules.Count });

    /// Names an event and switches it on, with a button beside the board and one in the team's news.
    public void SetUp(BaseGameEvent content, string name, UpgradeItemConfig unlock, HUDSide side, string picture)
    {
        content.TypeName = name;
        content.DevMenuCategory = "Events";
        content.Sign = Picture.Shipped(picture);
        content.Enabled = true;
        content.UnlockRequirementItemConfig = unlock;
        Remind(content);
        all.Hud.AddButton(side, name, () => Button(content.ItemVisualConfigs[0].MoveTargetHandle));
        all.Teams.AddEventButton(name, () => Button(pointsFlyTo: null));

        GameEventButtonItemView Button(MoveTargetHandle? pointsFlyTo) => new(content.Sign, Hues.Event)
        {
            ViewController = content.GetViewController(),
            CurrencyItemView = GameEventButtonItemView.Points(),
            MoveTargetHandle = pointsFlyTo,
        };
    }
}
