using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public QuestAssets Quests => field ??= new(_catalogue, this);
}

/// What quests can count, and where they stand. The names of trackers and placements are stored with every player.
/// The picture and name of a trigger stand in `content/items/quests.json`; the trackers of balances show what they count. What quests say is among the texts.
public sealed class QuestAssets(Catalogue assets, Assets all)
{
    public TriggerQuestTracker RollDiceTracker => Trigger();
    public TriggerQuestTracker DiceTotalTracker => Trigger();
    public TriggerQuestTracker PassGoTracker => Trigger();
    public TriggerQuestTracker CityQuestionsTracker => Trigger();
    public TriggerQuestTracker MediumQuestionsTracker => Trigger();
    public TriggerQuestTracker HardQuestionsTracker => Trigger();
    public TriggerQuestTracker QuestionStreakTracker => Trigger();
    public TriggerQuestTracker HelpLocalsTracker => Trigger();
    public TriggerQuestTracker JobsCompletedTracker => Trigger();
    public TriggerQuestTracker CitiesTravelledToTracker => Trigger();
    public TriggerQuestTracker WeeklyGoalTracker => Trigger();
    public TriggerQuestTracker InvitedFriendsTracker => Trigger();

    /// Each day on which she plays counts, also after a gap.
    public TriggerQuestTracker DaysInARowTracker => Trigger();

    public IReadOnlyList<TriggerQuestTracker> FaceTrackers =>
    [
        Trigger("RolledOneTracker"), Trigger("RolledTwoTracker"), Trigger("RolledThreeTracker"),
        Trigger("RolledFourTracker"), Trigger("RolledFiveTracker"), Trigger("RolledSixTracker"),
    ];

    public ItemQuestTracker GainCashTracker => Balance();
    public ItemQuestTracker GainDiceTracker => Balance();

    public QuestPlacementConfig DailyQuests => Placement();
    public QuestPlacementConfig WeeklyQuests => Placement();
    public QuestPlacementConfig InviteQuests => Placement();
    public QuestPlacementConfig AchievementQuests => Placement();

    /// Always empty. What the screen of the quests calls achievements are the milestones.
    public QuestListConfig AchievementQuestList => assets.Get<QuestListConfig>(it => it.PlacementConfig = AchievementQuests);

    public QuestListConfig DailyQuestList => assets.Get<QuestListConfig>(it => it.PlacementConfig = DailyQuests);
    public QuestListConfig WeeklyQuestList => assets.Get<QuestListConfig>(it => it.PlacementConfig = WeeklyQuests);

    public QuestsViewController QuestsScreen => assets.Get<QuestsViewController>(it =>
    {
        it.CheckDates = () => all.Home.HomeScreen.CheckDates();
        it.DailiesQuestListConfig = DailyQuestList;
        it.WeeklyGoalConfig = WeeklyQuestList;
        it.WeeklyQuestTracker = WeeklyGoalTracker;
        it.HelpLocalsTracker = HelpLocalsTracker;
        it.QuestionStreakTracker = QuestionStreakTracker;
        it.QuestionStreak = all.Items.QuestionStreak;
        it.GiftVisualHandle = all.Items.GiftVisuals;
        it.MilestonesList = all.Cities.MilestonesList;
        it.TopBarCurrencies = all.Home.CurrencyHUD.CurrencyConfigs;
        it.ViewLoader = ViewLoader.Template(() => new QuestsView(all.Items.RowVisuals));
    });

    public QuestProgressionHUDController QuestStrip => assets.Get<QuestProgressionHUDController>(it =>
    {
        it.IsAtStarDestination = () => all.Home.HomeScreen.TravelledToStarDestination;
        it.TileInfoHUDViewLoader = new FindInSceneViewLoader();
        it.ViewLoader = ViewLoader.Template(() => new QuestProgressionHUDView(all.Items.RowVisuals), destroyAfterUse: true);
    });

    public QuestsDependencyInjector QuestsInjector => assets.Get<QuestsDependencyInjector>(it =>
    {
        it.ItemTrackerConfigs = [GainCashTracker, GainDiceTracker];
        it.TriggerTrackerConfigs =
        [
            RollDiceTracker, DiceTotalTracker, .. FaceTrackers, PassGoTracker,
            CityQuestionsTracker, MediumQuestionsTracker, HardQuestionsTracker, QuestionStreakTracker,
            HelpLocalsTracker, JobsCompletedTracker, CitiesTravelledToTracker, WeeklyGoalTracker, InvitedFriendsTracker, DaysInARowTracker,
        ];
        it.QuestPlacementConfigs = [DailyQuests, WeeklyQuests, InviteQuests];
        it.ItemVisualsHandle = all.Items.RowVisuals;
    });

    TriggerQuestTracker Trigger([CallerMemberName] string name = "") => assets.Get<TriggerQuestTracker>(it =>
    {
        it.TypeName = name;
        it.QuestDescription = "Quests/" + name;
        it.ItemVisualsHandle = all.Items.RowVisuals;
        it.DevMenuCategory = "Quest counters";
    }, name);

    ItemQuestTracker Balance([CallerMemberName] string name = "") => assets.Get<ItemQuestTracker>(it =>
    {
        it.TypeName = name;
        it.QuestDescription = "Quests/" + name;
    }, name);

    QuestPlacementConfig Placement([CallerMemberName] string name = "") => assets.Get<QuestPlacementConfig>(it => it.TypeName = name, name);
}
