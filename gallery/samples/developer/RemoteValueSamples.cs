/*
 * Stores one override in the device preferences, then shows the settings tab in a developer
 * window. The override is written before the tab's rows are made, so they can include it.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// The developer's tab for the settings.
static class RemoteValueSamples
{
    public static Node2D Overrides()
    {
        Preferences.Device.Set(FirebaseManager.OverrideKey("auto_open_locals"), "true");
        var tab = new Assets { Content = GameContent.Shipped }.Remote.FirebaseOverrideDevMenu;
        var rows = tab.GetTabData();
        tab.Init(FirebaseManager.RefreshRemoteConfig);

        var window = new DevMenuWindow();
        Open().Forget();
        return window;

        // Waits a frame before looking for the view, which must be in the window by then.
        async Task Open()
        {
            await Game.NextFrame();
            var view = window.Find<DevMenuView>()!;
            view.Init([rows], []);
            window.Show(default).Forget();
            view.SetActiveTab(rows);
        }
    }
}
