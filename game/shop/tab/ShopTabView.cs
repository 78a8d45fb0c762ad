namespace Wendlow;

/// The shop's place on the home screen: a button for each of its pages, a header, and the page. Lists pass on the drags that they have no use for.
public sealed class ShopTabView : BaseTabView
{
    public const float Edge = 32;

    const float ButtonsTop = Sizes.Balances + Gaps.M, ButtonsHeight = 92, HeaderHeight = 110;
    const float HeaderTop = ButtonsTop + ButtonsHeight;

    public ShopTabView()
    {
        var buttons = new ButtonRow { Anchor = Anchor.FillTop, Margins = new(Edge, 0), Offset = new(0, -ButtonsTop), Height = ButtonsHeight, MaxWidth = 1200 };
        TabButtons = new(buttons, () => new());
        // The header's position counts upwards from this line.
        var line = new Node2D { Anchor = Anchor.FillTop, Height = HeaderHeight, Offset = new(0, -HeaderTop - ShopSubTabData.UsualHeaderPosition) };
        line.Add(HeaderText);
        Children = [new Table { Children = [ViewContainer, line, buttons] }, SelectableItemViewGroup];
    }

    public SelectableItemViewGroup SelectableItemViewGroup { get; } = new();
    public ClickableItemViewPool<ShopSubTabItemView> TabButtons { get; }
    public Node2D ViewContainer { get; } = new() { Margins = new(0, HeaderTop + HeaderHeight, 0, Sizes.TabBar) };
    public BigHeaderText HeaderText { get; } = new(size: 68) { IsI2Term = true, Align = Align.Center };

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
