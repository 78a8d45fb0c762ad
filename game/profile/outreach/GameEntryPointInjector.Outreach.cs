/*
 * Connects the creators' service and readies feedback and sharing. An address that could not be
 * opened goes to the clipboard instead, with a notice of four seconds on a node that
 * `StartOutreach` adds for it.
 */
namespace Wendlow;

/// The game's ways to people outside it.
partial class GameEntryPointInjector
{
    Task StartCreators()
    {
        WendlowManager.OlvixCreators = new(_connection.CreatorsAddress);
        // The property must be set before this line, since its getter throws while it is empty.
        return WendlowManager.OlvixCreators.Init("WDLO", !WendlowUserDataManager.DiverSandbox, () => OlvixApi.PlayerID, () => _kolvaneAnalytics.PlayerId);
    }

    void StartOutreach()
    {
        assets.Outreach.FeedbackScreen.ApiHost = _connection.FeedbackAddress;
        ShareHandler.Chooser = assets.Outreach.ShareScreen;
        var screen = Scene.Kept.Add(new Node2D());
        Desktop.Unopened = address =>
        {
            Clipboard.Text = address.AbsoluteUri;
            screen.Explain(Terms.Get("Share/Unopened"), seconds: 4);
        };
    }
}
