namespace Wendlow;

/// Says on the tab bar where something waits for the player.
partial class HomeViewController
{
    protected override Task BeforeActions(FlowStack stack, CancellationToken token)
    {
        foreach (var (i, page) in TabControllers.Index())
            View.NotificationForTab(i).Text = page == CurrentController ? "" : page.Notification;
        return base.BeforeActions(stack, token);
    }
}
