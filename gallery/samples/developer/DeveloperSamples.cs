/*
 * Shows the developer menu, its context menu, the log console and the frame counter. Tabs, LongTab
 * and AllKindsOfItems go through Menu, and both Menu and ContextMenu go through Window, which
 * returns the window at once and fills it one frame later.
 */
using Wendlow;
using LayoutType = Vistrel.DevMenuLayoutItem.LayoutType;

namespace Gallery.Samples;

/// The developer's tools.
static class DeveloperSamples
{
    public static Node2D Tabs() => Menu(chosen: -1);

    public static Node2D LongTab() => Menu(chosen: 0);

    public static Node2D AllKindsOfItems() => Menu(chosen: 5);

    public static Node2D ContextMenu() => Window((window, view) =>
    {
        // The toggle has no setter and its getter returns true, so it reads as switched on.
        List<DevMenuItem> items = [Button("Win the round"), Button("Go to the next landmark"), new DevMenuToggleItem(null, () => true, "Auto roll")];
        view.InitContextMenu(items);
        window.InitContextMenu(items);
        window.Show(default).Forget();
    });

    public static Node2D LogConsole()
    {
        // The three entries are cached before the console is made; the last repeats its sentence
        // eight times to give a long line.
        OlvixLogger.CacheLog(new(OlvixLogger.LogKind.Log, "Board took 112 ms.", ""));
        OlvixLogger.CacheLog(new(OlvixLogger.LogKind.Warning, "The service is slow.", ""));
        OlvixLogger.CacheLog(new(OlvixLogger.LogKind.Error, string.Concat(Enumerable.Repeat("A step of a tutorial failed. ", 8)), ""));
        return new LogConsoleView();
    }

    public static Node2D FrameTime() => new FPSDisplay();

    static Node2D Menu(int chosen) => Window((window, view) =>
    {
        // Seven tabs with no content; the last, at index 6, also lacks an icon. Only index 5 gets
        // items below, which is why AllKindsOfItems passes 5.
        List<DevMenuTabData> tabs = [.. ((string[])["Economy", "Clock", "Progression", "Console", "Screens", "Items", "Remote values"])
            .Select((name, i) => new DevMenuTabData(name, i == 6 ? null : Icons.Repair, []))];
        tabs[5].Content =
        [
            new DevMenuHeaderItem("Header"),
            new DevMenuInputItem(_ => { }, () => "Some text"),
            new DevMenuLayoutItem(LayoutType.Grid, "Grid", Button("One"), Button("Two"), Button("Three")),
            new DevMenuLayoutItem(LayoutType.Foldout, "Closed", Button("Hidden")),
            new DevMenuLayoutItem(LayoutType.Foldout, "Open", new DevMenuLabelItem(() => "Small", () => DevMenuLabelItem.SmallSize)) { IsFoldout = true },
        ];
        window.Add(new TestDevMenu(view, tabs));
        window.Show(default).Forget();
        // ElementAtOrDefault turns the -1 from Tabs into null, so no tab is chosen, where an
        // indexer would throw.
        view.SetActiveTab(tabs.ElementAtOrDefault(chosen));
    });

    static DevMenuButtonItem Button(string label) => new(() => Log.Info(label), label);

    static DevMenuWindow Window(Action<DevMenuWindow, DevMenuView> open)
    {
        var window = new DevMenuWindow();
        // The view is looked up after a frame, not straight after construction, and must exist by
        // then. ExecuteSynchronously runs the callback where the frame wait completes, not on a
        // pool thread.
        Game.NextFrame().ContinueWith(_ => open(window, window.Find<DevMenuView>()!), TaskContinuationOptions.ExecuteSynchronously).Forget();
        return window;
    }
}
