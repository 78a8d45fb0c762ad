namespace Wendlow;

partial class Assets
{
    public ProgressionAssets Progression => field ??= new(_catalogue, this);
}

/// What the player reaches on the way.
public sealed class ProgressionAssets(Catalogue assets, Assets all)
{
    public ExperienceLevelsViewController LevelsScreen => assets.Get<ExperienceLevelsViewController>(it =>
    {
        it.ViewLoader = Levels();
        it.LevelConfig = all.Items.Experience;
        it.OnboardingViewController = all.Ranking.PointsExplanation;
    });

    public ExperienceLevelUpViewController LevelUpScreen => assets.Get<ExperienceLevelUpViewController>(it =>
    {
        it.ViewLoader = Levels();
        it.LevelConfig = all.Items.Experience;
        it.CurrencyHUD = all.Home.CurrencyHUD;
        it.HomeViewController = all.Home.HomeScreen;
        it.HelpCityTabViewController = all.Cities.LocalsTab;
        it.AfterMultiplierUnlockedOnboarding = AfterMultiplierUnlockedOnboarding;
        it.SpinWheelUnlockedOnboarding = SpinWheelUnlockedOnboarding;
        it.SouvenirCrateItemConfig = all.Collectibles.LootCrate;
    });

    // The tutorials of what a level has opened wait for these.

    public SequenceTriggerHandle AfterMultiplierUnlockedOnboarding => assets.Get<SequenceTriggerHandle>(it => it.Name = "Multiplier");
    public SequenceTriggerHandle SpinWheelUnlockedOnboarding => assets.Get<SequenceTriggerHandle>(it => it.Name = "SpinWheel");

    /// The bar of knowledge on a question.
    public MoveTargetHandle KnowledgeTarget { get; } = new();

    public KnowledgeLevelUpViewController KnowledgeLevelUpScreen => assets.Get<KnowledgeLevelUpViewController>(it => it.ViewLoader = ViewLoader.Template(
        () => new KnowledgeLevelUpView { MoveTargetHandle = KnowledgeTarget, FlagVisualHandle = new() { Name = VisualContexts.Item } }, destroyAfterUse: true));

    public LevelingTabController LevelingTab => assets.Get<LevelingTabController>(it =>
    {
        it.TitleTerm = "Levels";
        it.Icon = Picture.Shipped("glowing-star");
        it.ViewLoader = new PrefabContainerViewLoader(() => new LevelingTabView(all.Items.Experience, all.Items.RowVisuals));
    });

    public DevDoor LevelingDoor => assets.Get<DevDoor>(it => it.To("Levels page", stack =>
    {
        LevelingTab.Init(Wallet.Economy);
        return stack.Push(new PageHostViewController(LevelingTab));
    }));

    public DevDoor LevelUpDoor => assets.Get<DevDoor>(it => it.To("Level up", stack => LevelUpScreen.TestLevelUp(stack, Wallet.Economy, Game.RunToken)));

    public DevDoor HighlightLevelDoor => assets.Get<DevDoor>(it => it.To("Highlight a level", HighlightLevel));

    internal ISequenceStep HighlightUnlock => new UnlockHighlight(all);

    ViewLoader Levels() => ViewLoader.Template(() => new ExperienceLevelsView(all.Items.RowVisuals), destroyAfterUse: true);

    async Task HighlightLevel(FlowStack stack)
    {
        var shown = LevelsScreen.ViewShownHandle;
        var waiting = shown.OnComplete;
        shown.OnComplete = HighlightUnlock.Run;
        await stack.Push(LevelsScreen);
        shown.OnComplete = waiting;
    }

    /// Points at what opens next. It is chosen when the player looks, since she may have got far by then, even so far that nothing is left to open.
    sealed class UnlockHighlight(Assets all) : SequenceStep
    {
        public override Task Run(CancellationToken token)
        {
            var next = all.Items.Experience.GetTierRewards().SelectMany(level => level.Rewards).Select(reward => reward.ItemConfig)
                .FirstOrDefault(type => type is UpgradeItemConfig && Wallet.Economy.AmountOf(type) == 0);
            return next == null ? Task.CompletedTask : new HighlightLevelOnboardingStep
            {
                Dependency = all.Progression.LevelsScreen,
                OnboardingTextViewController = all.Tutorials.OnboardingText,
                TextTerm = "Levels/Example",
                TargetUpgradeTypeName = next.TypeName,
            }.Run(token);
        }
    }
}
