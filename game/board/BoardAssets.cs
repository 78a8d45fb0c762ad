/*
 * Puts together the objects of the board and connects them with those of the other features. Each
 * is asked of the catalogue together with a function that fills in what it depends on. The moments
 * go through `Moment`, which differs from one to the next only in the name and in the list of
 * event contents.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Made at the first request and kept in the property's own field, so later requests on the
    /// same `Assets` get the same object.
    /// </summary>
    public BoardAssets Board => field ??= new(_catalogue, this);
}

/// The board, the moments in which it pays event points, and the screen of its chance cards.
public sealed class BoardAssets(Catalogue assets, Assets all)
{
    public BoardViewController Controller => assets.Get<BoardViewController>(it =>
    {
        it.Assets = all;
        it.Home = all.Home.HomeScreen;
        it.QuestionScreen = all.Questions.QuestionScreen;
        it.DailyStreakScreen = all.Streak.StreakScreen;
        it.DailyQuestionRewardsConfig = all.Streak.StreakReward;
        it.DiceManager = DiceManager;
        it.EventItemConfig = all.Passes.TravelPass;
        it.LifeBuoyOffer = all.Offers.LifeBuoyOffer;
        it.TeamChestEventContent = all.Chest.TeamChest;
        it.PiggyBankFeature = all.PiggyBank.PiggyBankOffer;
        it.PiggyBankCurrencyConfig = all.PiggyBank.PiggyBankCoins;
        it.LandmarkViewController = all.Landmarks.LandmarkRun;
        it.AttackOpponentViewController = all.Raids.AttackScreen;
        it.JobSearchViewController = all.Jobs.JobSearchScreen;
    }, "Board");

    public DiceManager DiceManager => assets.Get<DiceManager>();

    /// Wakes a tutorial whenever the player may choose on the board's page.
    public SequenceTriggerHandle ArrivedInBoardTrigger => assets.Get<SequenceTriggerHandle>();

    // An event earns points in those moments that list its content.

    public GiveEventCurrencyMoment DiceDotsMoment => Moment([all.AirLift.AirLiftEventContent]);
    /// <summary>
    /// Called without a list, this moment names no event content.
    /// </summary>
    public GiveEventCurrencyMoment MultipliedDiceDotsMoment => Moment();
    /// <summary>
    /// Contents scored by answers are split by `CountsAnswersOnce`: those with true belong here,
    /// the rest to `MultipliedQuestionCorrectMoment`, so none of them is listed in both. The
    /// explorer pass is added here by hand.
    /// </summary>
    public GiveEventCurrencyMoment QuestionCorrectMoment => Moment([.. ScoredByAnswers(once: true), all.Passes.ExplorerPass]);
    public GiveEventCurrencyMoment MultipliedQuestionCorrectMoment => Moment([.. ScoredByAnswers(once: false)]);
    public GiveEventCurrencyMoment PassGoMoment => Moment([all.Chest.TeamChest]);
    /// <summary>
    /// Takes the contents scored by answers unfiltered, whichever way they count.
    /// </summary>
    public GiveEventCurrencyMoment PlayOnMoment => Moment(all.Events.ScoredByAnswers);

    public ChanceCardViewController ChanceCard => assets.Get<ChanceCardViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new ChanceCardView(all.Items.RowVisuals));
        it.CashItemConfig = all.Items.Cash;
        it.FallbackReward = new(all.Items.Dice, 1);
    });

    IEnumerable<EventContent> ScoredByAnswers(bool once) => all.Events.ScoredByAnswers.Where(it => it.CountsAnswersOnce == once);

    /// <summary>
    /// The compiler puts the name of the calling property into `name`, so `PassGoMoment` asks for
    /// "PassGoMoment". The moments share one type and are told apart by this name: renaming a
    /// property changes what the catalogue is asked for, and a call through another helper would
    /// pass the helper's name.
    /// </summary>
    GiveEventCurrencyMoment Moment(IReadOnlyList<EventContent>? events = null, [CallerMemberName] string name = "") => assets.Get<GiveEventCurrencyMoment>(it =>
    {
        it.EventFeatureController = all.Events.EventFeatureController;
        it.EventContentLists = events ?? [];
    }, name);
}
