namespace Vistrel;

/// The view of a tabbed screen: pages side by side, and a bar on which to choose one.
public interface ITabContainerView
{
    /// Called before the pages are loaded, so this is the time to give them their places.
    void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab);

    /// The page to which the player has swiped.
    Task<int> WaitForTabSwitch(CancellationToken token);

    /// The tab that the player has tapped.
    Task<int> WaitForAnimatedTabSwitch(CancellationToken token);

    Task MoveToTab(int tabIndex, CancellationToken token, bool animateScrollView);

    void SetScrollEnabled(bool enabled);
}
