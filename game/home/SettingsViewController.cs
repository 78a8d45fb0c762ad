namespace Wendlow;

/// Lets the player change his name, and begin the game anew.
public sealed class SettingsViewController : ManagedViewController<SettingsView>
{
    public SettingsViewController() => ViewLoader = ViewLoader.Template(() => new SettingsView());

    public ConfirmViewController RestartDialog { get; set; } = null!;

    public override void InitView(SettingsView view) => view.NameField.Text = WendlowUserDataManager.Username;

    protected override async Task InternalPush(FlowStack stack, SettingsView view, CancellationToken token)
    {
        view.NameField.Left += Rename;
        try
        {
            await RunActions(actions =>
            {
                actions.Add("Restart", view.RestartButton.NextClick, () => AskForRestart(stack));
                actions.Add("Close", view.CloseButton.NextClick, Close);
            });
        }
        finally
        {
            view.NameField.Leave();
            view.NameField.Left -= Rename;
        }
    }

    static void Rename(string name)
    {
        if (name.Trim() is { Length: >= 3 } wanted)
            WendlowUserDataManager.Username = wanted;
    }

    async Task AskForRestart(FlowStack stack)
    {
        RestartDialog.Init(Terms.Get("Start anew?"), Terms.Get("The game closes all screens and begins again. Your journey is saved."), Terms.Get("Yes"), Terms.Get("No"));
        if (await stack.Push(RestartDialog))
            stack.CloseStack(restart: true);
    }
}
