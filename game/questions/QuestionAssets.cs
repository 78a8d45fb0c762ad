/*
 * Assembles the question screen and its companions from the catalogue. Assets.Questions creates
 * this group on first use and passes itself along, which lets the setup callback draw on items,
 * progression, play-on offers and the board. That callback fills the controller with view loaders,
 * configs, follow-up screens and the looks by question type. The other properties fetch single
 * entries, some of which are wired into another entry's setup.
 */
namespace Wendlow;

partial class Assets
{
    public QuestionAssets Questions => field ??= new(_catalogue, this);
}

/// The question screen, and how the types of questions are dressed.
public sealed class QuestionAssets(Catalogue assets, Assets all)
{
    public QuestionViewController QuestionScreen => assets.Get<QuestionViewController>(it =>
    {
        var items = all.Items;
        // Views are made inside lambdas, so one is built only when its loader calls for it; the
        // headline's term is looked up at that moment too.
        it.ViewLoader = ViewLoader.Template(() => new QuestionView(items.CollectVisuals));
        it.JobSplashViewLoader = ViewLoader.Template(() => new JobSplashView(items.RowVisuals));
        it.VSSplashViewLoader = ViewLoader.Template(() => new HeadlineBand(seconds: 1.5f, Terms.Get("QuestionType/VSQuestion")) { Layer = Layers.Splash });
        it.CollectVisualsHandle = items.CollectVisuals;
        it.CashItemConfig = items.Cash;
        it.ShieldItemConfig = items.ShieldItemConfig;
        it.BoosterConfigList = new() { ItemConfigs = [items.ShieldItemConfig] };
        it.LevelUpViewController = all.Progression.KnowledgeLevelUpScreen;
        it.TooltipViewController = Tooltip;
        it.JobQuestionOnboardingTrigger = JobQuestionOnboardingTrigger;
        it.JobPlayOnViewController = all.PlayOn.JobPlayOn;
        it.JobPlayOnProducts = [all.PlayOn.PlayOnAdProduct];
        it.JobPlayOnExtraProducts = [all.PlayOn.PlayOnCashProduct];
        it.PlayOnEventCurrencyMoment = all.Board.PlayOnMoment;
        // JobQuestion has no entry because its title depends on the job at hand: the controller's
        // Init for jobs makes a JobQuestionTypeData instead.
        it.QuestionTypeData =
        [
            new CityQuestionTypeData(Picture.Shipped("cityscape"), QuestionItemView.DifficultyTones),
            new QuestionTypeData(QuestionType.LandmarkQuestion, Picture.Shipped("classical-building"), Hues.Title),
            new QuestionTypeData(QuestionType.VSQuestion, Picture.Shipped("high-voltage"), Hues.Mythic),
            new QuestionTypeData(QuestionType.DailyQuestion, Picture.Shipped("spiral-calendar"), Hues.Gold),
            new QuestionTypeData(QuestionType.AttackQuestion, Picture.Shipped("bullseye"), Hues.Alert),
            new QuestionTypeData(QuestionType.StarDestinationQuestion, Picture.Shipped("glowing-star"), Hues.Event),
            new QuestionTypeData(QuestionType.WorldQuestion, Picture.Shipped("globe-showing-europe-africa"), Hues.Info),
        ];
    });

    public TooltipViewController Tooltip => assets.Get<TooltipViewController>();
    public SequenceTriggerHandle JobQuestionOnboardingTrigger => assets.Get<SequenceTriggerHandle>();

    public QuestionStreakViewController QuestionStreakScreen => assets.Get<QuestionStreakViewController>();
    public ReportQuestionsViewController RecentQuestionsScreen =>
        assets.Get<ReportQuestionsViewController>(it => it.ReportQuestionViewController = ReportScreen);

    /// <summary>
    /// The streak screen is read inside the lambda, so it is fetched when the door runs it and not
    /// when the door is set up.
    /// </summary>
    public DevDoor QuestionStreakDoor => assets.Get<DevDoor>(it => it.To("Question streak", stack => stack.Push(QuestionStreakScreen)));

    public QuestionDifficultyMapping DifficultyMapping => assets.Get<QuestionDifficultyMapping>();

    public ReportQuestionViewController ReportScreen => assets.Get<ReportQuestionViewController>();
}
