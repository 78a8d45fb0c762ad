namespace Wendlow;

/// Says on the tab bar where something waits for the player.
partial class HomeViewController
{
    protected override async Task BeforeActions(FlowStack stack, CancellationToken token)
    {
        await TryOpenAvailableLoot(token);
        foreach (var (i, page) in TabControllers.Index())
            View.NotificationForTab(i).SetNotification(page?.Notification, page != CurrentController && page is { Notification: not "" });
    }
}
