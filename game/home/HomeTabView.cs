namespace Wendlow;

/// What lies over the board: balances above, the button that throws the die below.
public sealed class HomeTabView : BaseTabView
{
    public HomeTabView()
    {
        Solid = false;
        Children = [RollDiceButton, MapButton];
    }

    public PushButton RollDiceButton { get; } = new(Terms.Get("Roll"), Hues.Play)
    {
        Anchor = Anchor.Bottom,
        Offset = new(0, Sizes.TabBar + 64),
        Size = new(Sizes.ButtonWidth, 156),
    };

    /// Looks at the world, or flies on.
    public ToolButton MapButton { get; } = new(Picture.Shipped("world-map"), Hues.Paper) { Anchor = Anchor.BottomRight, Offset = new(-32, Sizes.TabBar + 80) };

    protected override void SetInView(bool inView)
    {
        // Beside the pages a wide window shows the scene, whatever the page.
        var covered = Canvas.ToScreen(new(Canvas.Width / 2, 0)).X >= Window.Size.X - 1;
        BoardCamera.Instance?.SetRenderingEnabled(inView || !covered);
        base.SetInView(inView);
    }
}
