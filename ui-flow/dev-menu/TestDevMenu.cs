namespace Vistrel;

/// Fills a developer menu with items of the common kinds that only write to the log, to look at it without a game.
public sealed class TestDevMenu : Node
{
    /// Fills the first, fourth and fifth of at least five tabs.
    public TestDevMenu(DevMenuView devMenuView, List<DevMenuTabData> tabData)
    {
        tabData[0].Content = Tab(toggles: 14);
        tabData[3].Content = Tab(toggles: 6);
        tabData[4].Content = Tab(toggles: 4);
        devMenuView.Init(tabData, [Version(), Button("Button 1"), Toggle()]);
    }

    static List<DevMenuItem> Tab(int toggles) =>
    [
        Version(),
        new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal, Button("Button 1"), Button("Button 2")),
        .. Enumerable.Range(0, toggles).Select(_ => Toggle()),
    ];

    static DevMenuLabelItem Version() => new(() => "Version 1.0.0 \nUserId: 1234567890");

    static DevMenuButtonItem Button(string label) => new(() => Log.Info(label), label);

    static DevMenuToggleItem Toggle() => new(on => Log.Info("Toggle 1: " + on), () => true, "Toggle 1 enabled", "Toggle 1 disabled");
}
