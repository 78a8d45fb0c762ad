namespace Vistrel;

/// Tells the player something, with one button to say that she has read it.
public sealed class InfoViewController : ManagedViewController<ConfirmView>
{
    string _title = "", _message = "", _acceptText = "";

    public InfoViewController() => ViewLoader = ViewLoader.Template(() => new ConfirmView());

    public void Init(string title, string message, string acceptText)
    {
        _title = title;
        _message = message;
        _acceptText = acceptText;
    }

    public override void InitView(ConfirmView view)
    {
        view.Init(_title, _message, _acceptText, "", showCancelButton: false, showCloseButton: true, null);
        // Escape closes it even before the game has said what its back key does.
        view.CloseButton.Shortcuts = [Key.Escape];
    }

    public override async Task InternalPush(FlowStack stack, ConfirmView view, CancellationToken token)
    {
        // A set without the back key also keeps it from the screens below.
        using var actions = new FlowActions(token, backEnabled: false);
        actions.Add("Accept", view.AcceptButton.OnClickAsync, Close);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        await actions.OnInvokeAsync();
    }
}
