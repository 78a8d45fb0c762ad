namespace Vistrel;

/// Says what went wrong until the player wants to try again. The new try is left to whoever opened it.
public sealed class ErrorViewController : ManagedViewController<ErrorView>
{
    string _title = "", _message = "";

    public ErrorViewController() => ViewLoader = ViewLoader.Template(() => new ErrorView());

    public void Init(string title, string message)
    {
        _title = title;
        _message = message;
    }

    /// The back key does not lead out of here, nor does it reach the screen below.
    public Task CustomBackAction() => Task.CompletedTask;

    public override void InitView(ErrorView view) => view.Init(_title, _message);

    public override async Task InternalPush(FlowStack stack, ErrorView view, CancellationToken token)
    {
        while (!IsClosing)
        {
            using var actions = new FlowActions(token);
            actions.OnBack(CustomBackAction);
            actions.Add("Restart", view.RestartButton.OnClickAsync, Close);
            await actions.OnInvokeAsync();
        }
    }
}
