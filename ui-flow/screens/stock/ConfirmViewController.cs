namespace Vistrel;

/// Asks the player something, or tells her: true when she agrees, false in all other cases.
public sealed class ConfirmViewController : ManagedResultViewController<bool, ConfirmView>
{
    Action<ConfirmView>? _fill;

    public ConfirmViewController() => ViewLoader = ViewLoader.Template(() => new ConfirmView());

    /// The last no came from the button that says so, not from the back key or the cross.
    public bool WasDeclined { get; private set; }

    public void Init(string title, string message, string acceptText, string cancelText = "",
        bool showCancelButton = true, bool showCloseButton = false, IReadOnlyList<Picture>? asset = null) =>
        _fill = view => view.Init(title, message, acceptText, cancelText, showCancelButton, showCloseButton, asset);

    /// For a question whose safe answer stands on the green button, as `acceptText`: true only when she has pressed the pale one.
    public async Task<bool> ConfirmRisk(FlowStack stack)
    {
        await stack.Push(this);
        return WasDeclined;
    }

    /// The back key is a no.
    public Task CustomBackAction()
    {
        Close();
        return Task.CompletedTask;
    }

    public override void InitView(ConfirmView view) => _fill?.Invoke(view);

    protected override async Task<bool> InternalPush(FlowStack stack, ConfirmView view, CancellationToken token)
    {
        var agreed = false;
        WasDeclined = false;
        while (!IsClosing)
        {
            using var actions = new FlowActions(token);
            actions.OnBack(CustomBackAction);
            actions.Add("Accept", view.AcceptButton.OnClickAsync, () =>
            {
                agreed = true;
                Close();
            });
            actions.Add("Cancel", view.CancelButton.OnClickAsync, () =>
            {
                WasDeclined = true;
                Close();
            });
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            await actions.OnInvokeAsync();
        }
        return agreed;
    }
}
