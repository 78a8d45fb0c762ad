namespace Wendlow;

/// The shop's place on the home screen: a button for each of its pages, and the page. Lists pass on the drags that they have no use for.
public sealed class ShopTabView : BaseTabView
{
    public const float Edge = 32;

    const float ButtonsTop = Sizes.Balances + Gaps.M, ButtonsHeight = 92;

    public ShopTabView()
    {
        var buttons = new ButtonRow { Anchor = Anchor.FillTop, Margins = new(Edge, 0), Offset = new(0, -ButtonsTop), Height = ButtonsHeight, MaxWidth = 1200 };
        TabButtons = new(buttons, () => new());
        Children = [new Table { Children = [ViewContainer, buttons] }, SelectableItemViewGroup];
    }

    public SelectableItemViewGroup SelectableItemViewGroup { get; } = new();
    public ClickableItemViewPool<ShopSubTabItemView> TabButtons { get; }
    public Node2D ViewContainer { get; } = new() { Margins = new(0, ButtonsTop + ButtonsHeight + Gaps.S, 0, Sizes.TabBar) };

    /// What a page shows, in a list that scrolls.
    public static ScrollView Scrolling(params Node[] parts) =>
        new()
        {
            Content = new Grid
            {
                Gap = new(2 * Gaps.L, Gaps.M),
                Least = 900,
                Most = 1200,
                Padding = new(Edge, Gaps.XS, Edge, 2 * Gaps.L),
                Children = [.. parts],
            },
        };

    sealed class ButtonRow : Row
    {
        public ButtonRow() : base(Gaps.XS)
        {
            Padding = Gaps.XS;
            Align = Align.Stretch;
        }

        protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Area.Height * 0.36f, Hues.Night.Fade(0.55f));
    }
}
