namespace Vistrel;

/// Base of nearly every screen. A whole one, from its view to the call that opens it:
/// <code>
/// public sealed class HelloView : DOTweenViewPopupAnimation
/// {
///     public HelloView() => Popup = new("Hello!") { Children = [Text, FlyButton] };
///
///     public Label Text { get; } = new() { Style = Fonts.Body };
///     public PushButton FlyButton { get; } = new("Fly on");
///     public Button CloseButton => Popup.Close;
/// }
///
/// public sealed class HelloViewController : ManagedViewController&lt;HelloView&gt;
/// {
///     public HelloViewController() => ViewLoader = ViewLoader.Template(() => new HelloView());
///
///     public override void InitView(HelloView view) => view.Text.Text = "Welcome to Rome";
///
///     public override Task InternalPush(FlowStack stack, HelloView view, CancellationToken token) => RunActions(actions =>
///     {
///         actions.Add("Fly", view.FlyButton.OnClickAsync, () => Log.Info("Off we go."));
///         actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
///     });
/// }
///
/// await stack.Push(new HelloViewController());
/// </code>
public abstract class ManagedViewController<TView> : ManagedScreen<TView>, IViewController where TView : Node, IDisplayableView
{
    public Task Push(FlowStack stack, CancellationToken token) => Play(stack, token, needsAnswer: false, async (view, screenToken) =>
    {
        await InternalPush(stack, view, screenToken);
        return true;
    });

    /// What happens while the screen is shown. The screen ends when this does; `Close` ends the token.
    public abstract Task InternalPush(FlowStack stack, TView view, CancellationToken token);
}
