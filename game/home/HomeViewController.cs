namespace Wendlow;

/// The screen from which everything else is reached, and to which everything leads back.
public sealed class HomeViewController : TabViewController<HomeView>
{
    public ConfirmViewController QuitDialog { get; set; } = null!;
    public SettingsViewController SettingsScreen { get; set; } = null!;

    protected override Task AddActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add("Settings", View.SettingsButton.NextClick, () => stack.Push(SettingsScreen));
        return Task.CompletedTask;
    }

    protected override async Task DefaultTabBackAction(FlowStack stack, CancellationToken token)
    {
        // The safe answer is the large one, so "No" stands where one agrees.
        QuitDialog.Init(Terms.Get("QuitGameTitle"), Terms.Get("QuitGameMessage"), Terms.Get("No"), Terms.Get("Yes"));
        var stay = await stack.Push(QuitDialog);
        if (!stay && !token.IsCancellationRequested)
            App.Quit();
    }
}
