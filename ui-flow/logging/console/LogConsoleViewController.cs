/*
 * Makes the console's view from a template, has it destroyed after use, and runs a single action
 * that closes it on a click.
 */
namespace Vistrel;

public sealed class LogConsoleViewController : ManagedViewController<LogConsoleView>
{
    public LogConsoleViewController() => ViewLoader = ViewLoader.Template(() => new LogConsoleView(), destroyAfterUse: true);

    /// <summary>
    /// Nothing to prepare: the console fills itself when it appears.
    /// </summary>
    public override void InitView(LogConsoleView view) { }

    public override Task InternalPush(FlowStack stack, LogConsoleView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));
}
