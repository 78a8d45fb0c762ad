namespace Wendlow;

/// The player's face over the home screen, and the points that fly to it.
public sealed class PlayerHUDController : FragmentController<PlayerHUDView>
{
    int _flown;

    public Assets Assets { get; set; } = null!;

    public override void InitView(PlayerHUDView view) => view.Level.Init(Wallet.Economy, Assets.Items.Experience);

    public override Task Activate(CancellationToken token) => View.Show(token);

    public override Task Deactivate(CancellationToken token) => View.Hide(token);

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
        actions.Add(ActionNames.ExperienceButton, View.ExperienceButton.OnClickAsync, () => stack.Push(Assets.Progression.LevelsScreen));

    /// Lets everything fly to the player that she has earned since the last time.
    public async Task CollectExperience(Node2D from, CancellationToken token)
    {
        var experience = EconomyManager.Instance.ProgressionCurrencyAmount;
        var shown = Math.Max(_flown, View.Level.LastAmount);
        _flown = experience;
        if (experience <= shown)
            return;
        try
        {
            await EconomyManager.Instance.AnimateCollection(Assets.Items.Experience.Create(experience - shown), from, default, token);
        }
        finally
        {
            View.Level.CatchUp();
        }
    }
}
