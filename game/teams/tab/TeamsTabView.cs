namespace Wendlow;

/// The table on which the teams' screens lie, one at a time. Their lists leave sideways drags to the home screen by themselves.
public sealed class TeamsTabView : BaseTabView
{
    public TeamsTabView() => Children = [new Table { Children = [Page] }];

    /// All that the tab bar leaves free.
    public Node2D Page { get; } = new() { Margins = new(0, 0, 0, Sizes.TabBar) };
}
