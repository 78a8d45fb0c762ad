namespace Wendlow;

/// Asks an admin why she removes somebody. The answer is empty when she closes it instead: nobody is removed.
public sealed class InputViewController : ManagedResultViewController<string, InputView>, IDependentViewController<string?>
{
    /// The title names the player, since the wrong one is soon tapped. The reason given for her must not stand there for the next.
    public void Init(string? name) => ViewLoader = ViewLoader.Template(
        () => new InputView(Terms.Format("Teams/KickTitle", name ?? Terms.Get("Unknown")), Terms.Get("Teams/KickHint")), destroyAfterUse: true);

    public override void InitView(InputView view) { }

    protected override async Task<string> InternalPush(FlowStack stack, InputView view, CancellationToken token)
    {
        var text = "";
        view.InputField.Focus();
        await RunActions(actions =>
        {
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            actions.Add(new FlowAction(view.ConfirmButton.OnClickAsync, Confirm));
        });
        return text;

        void Confirm()
        {
            text = view.InputField.Text.Trim();
            if (text != "")
            {
                Close();
                return;
            }
            view.InputField.Hint?.Punch(0.1f, 0.3f);
            view.InputField.FocusAgain();
        }
    }
}
