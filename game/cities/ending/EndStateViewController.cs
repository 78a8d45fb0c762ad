/*
 * Puts both buttons of the screen into one set of actions: one closes it, the other opens a mail
 * to the feedback address with a subject from the terms.
 */
namespace Wendlow;

/// After the last city. The screen stays while the player writes her mail.
public sealed class EndStateViewController : ManagedViewController<EndStateView>
{
    public EndStateViewController() => ViewLoader = ViewLoader.Template(() => new EndStateView());

    /// <summary>
    /// Nothing to set up here, as the buttons are wired on each push.
    /// </summary>
    public override void InitView(EndStateView view) { }

    public void SendFeedback() => Addresses.OpenMail(Addresses.FeedbackMail, Terms.Get("Feedback/Subject"));

    public override Task InternalPush(FlowStack stack, EndStateView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add(new FlowAction(view.FeedbackButton.OnClickAsync, SendFeedback));
    });
}
