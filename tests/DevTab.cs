namespace Tests;

/// Opens one tab of the developer menu over the whole window.
static class DevTab
{
    public static DevMenuView Open(DevMenuTabData tab, Player player)
    {
        var menu = Scene.Current.Add(new DevMenuView());
        menu.Init([tab], []);
        menu.SetContextMenuActive(false);
        player.Tap(tab.Name);
        player.Wait(0.5f);
        return menu;
    }
}
