namespace Wendlow;

/// What lies over the board: balances above, the button that throws the die below.
public sealed class HomeTabView : BaseTabView
{
    readonly Column _doors = new(Gaps.M) { Anchor = Anchor.TopLeft, Offset = new(32, -300) };

    public HomeTabView()
    {
        Solid = false;
        Children = [RollDiceButton, MapButton, _doors];
    }

    public PushButton RollDiceButton { get; } = new(Terms.Get("Roll"), Hues.Play)
    {
        Anchor = Anchor.Bottom,
        Offset = new(0, Sizes.TabBar + 64),
        Size = new(Sizes.ButtonWidth, 156),
    };

    /// Looks at the world, or flies on.
    public ToolButton MapButton { get; } = new(Picture.Shipped("world-map"), Hues.Paper) { Anchor = Anchor.BottomRight, Offset = new(-32, Sizes.TabBar + 80) };

    public IEnumerable<HUDButton> Doors => _doors.Children.OfType<HUDButton>();

    public void AddDoor(HUDButton door) => _doors.Add(door);

    protected override void SetInView(bool inView)
    {
        BoardCamera.Instance?.SetRenderingEnabled(inView);
        base.SetInView(inView);
    }
}
