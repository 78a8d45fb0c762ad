namespace Wendlow;

/// A desktop has no chooser for sharing, so the game brings one: the clipboard, or a mail.
public sealed class ShareViewController : ManagedViewController<ShareView>, IShareChooser
{
    string _title = "", _subject = "", _body = "";

    public ShareViewController() => ViewLoader = ViewLoader.Template(() => new ShareView());

    /// Like the system's own it lies over the game, which goes on below.
    public void Open(string title, string subject, string body)
    {
        _title = title;
        _subject = subject;
        _body = body;
        new FlowStack(Game.RunToken).Push(this).Forget();
    }

    public override void InitView(ShareView view) => view.Init(_title, _body);

    public override Task InternalPush(FlowStack stack, ShareView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add(new FlowAction(view.MailButton.OnClickAsync, () => Addresses.OpenMail("", _subject, _body)));
        actions.Add(new FlowAction(view.CopyButton.OnClickAsync, () => view.CopyButton.Copy(_body)));
    });
}
