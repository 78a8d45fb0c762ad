namespace Wendlow;

/// Shows the player how far she has come, and what lies ahead.
public sealed class ExperienceLevelsViewController : ManagedViewController<ExperienceLevelsView>, IHUDFilter
{
    Economy _economy = null!;
    OnboardingArrow? _onboardingArrow;

    public ViewLoader OnboardingCoverLoader { get; set; } = OnboardingOverlay.ArrowLoader();

    /// A tutorial that waits for it has the screen to itself until it is done.
    public SequenceTriggerHandle ViewShownHandle { get; } = new();

    public SequenceTriggerHandle ViewClosedHandle { get; } = new();

    /// Explains where points come from.
    public LeaderboardOnboardingViewController OnboardingViewController { get; set; } = null!;

    public TieredCurrencyItemConfig LevelConfig { get; set; } = null!;

    public void Init(Economy economy) => _economy = economy;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    /// Only while the screen is shown.
    public LevelUpRewardItemView? GetUpgradeItemView(UpgradeItemConfig? upgradeItemConfig) => View.GetUpgradeItemView(upgradeItemConfig);

    public override void InitView(ExperienceLevelsView view)
    {
        view.Face = ProfileIconItemView.GetLocalUserAvatar?.IconSprite;
        view.Init(_economy, LevelConfig, _economy.AmountOf(LevelConfig), isLevelUp: false);
        _onboardingArrow = OnboardingCoverLoader.GetView<OnboardingArrow>();
    }

    public override async Task InternalPush(FlowStack stack, ExperienceLevelsView view, CancellationToken token)
    {
        await ViewShownHandle.Trigger(token);
        await RunActions(actions =>
        {
            actions.Add(new OnboardingFlowAction(ActionNames.Close, view.CloseButton.OnClickAsync, Close)
                .AddOnboarding(view.CloseButton, _onboardingArrow, ArrowDirection.Up, new(0.5f)));
            actions.Add(new FlowAction(view.InfoButton.OnClickAsync, () => OnboardingViewController.Push(stack, token)));
        });
        await ViewClosedHandle.Trigger(Game.RunToken);
    }
}
