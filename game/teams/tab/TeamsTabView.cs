namespace Wendlow;

/// The table on which the teams' screens lie, one at a time. Their lists leave sideways drags to the home screen by themselves.
public sealed class TeamsTabView : BaseTabView
{
    readonly NoConnectionCard _noConnection = new() { Anchor = Anchor.Center, Width = Sizes.Popup };

    public TeamsTabView() => Children = [new Table { Children = [Page, _noConnection] }];

    public Node2D Page { get; } = new() { Margins = new(0, 0, 0, Sizes.TabBar) };

    /// While she has a team of which nothing is known yet.
    public bool LacksTeam
    {
        get => _noConnection.Active;
        set => Page.Active = !(_noConnection.Active = value);
    }
}
