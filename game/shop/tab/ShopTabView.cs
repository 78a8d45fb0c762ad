namespace Wendlow;

/// The shop's place on the home screen: a button for each of its pages, a header, and the page. Lists pass on the drags that they have no use for.
public sealed class ShopTabView : BaseTabView
{
    public const float Edge = 32, MostOfColumn = 1320;

    /// Two columns lie beside each other in every wide window, also in one that is hardly wide.
    public const float LeastOfColumn = 860;

    /// Two columns with what is between and beside them.
    public const float MostOfPage = 2 * (MostOfColumn + Gaps.L + Edge);

    const float ButtonsTop = Sizes.Balances + Gaps.M, ButtonsHeight = 92, ButtonsWidth = 1200, HeaderHeight = 88, LeastHeader = 400;

    /// The header's position counts upwards from here.
    readonly Node2D _line = new() { Anchor = Anchor.FillTop, Height = HeaderHeight };

    public ShopTabView()
    {
        var buttons = new ButtonRow
        {
            Anchor = Anchor.FillTop,
            Margins = new(Edge, 0),
            Offset = new(0, -ButtonsTop),
            Height = ButtonsHeight,
            MaxWidth = ButtonsWidth,
        };
        TabButtons = new(buttons, () => new());
        _line.Add(HeaderText);
        Children = [new Table { Children = [ViewContainer, _line, buttons] }, SelectableItemViewGroup];
    }

    public SelectableItemViewGroup SelectableItemViewGroup { get; } = new();
    public ClickableItemViewPool<ShopSubTabItemView> TabButtons { get; }
    public Node2D ViewContainer { get; } = new();
    public BigHeaderText HeaderText { get; } = new(size: 60) { IsI2Term = true };

    public void ShowHeader(ShopSubTabData tab)
    {
        HeaderText.Offset = new(0, tab.HeaderTextYPosition);
        HeaderText.SetText(tab.TabName);
    }

    /// Until a purchase is over and has been shown, nothing else can be had on the shop's page, or in a list that stands elsewhere. The buttons say so.
    public static Task Busy(Node2D seller, Func<Task> purchase) => new[] { seller.FindAbove<ShopTabView>()?.ViewContainer ?? seller }.Rest(purchase);

    public static ScrollView Scrolling(params Node[] parts) =>
        new()
        {
            Content = new Grid
            {
                Gap = new(2 * Gaps.L, Gaps.M),
                Least = LeastOfColumn,
                Most = MostOfColumn,
                Padding = new(Edge, Gaps.XS, Edge, Gaps.L),
                Children = [.. parts],
            },
        };

    /// Beside the buttons the header takes no height from the page. Where the window is too narrow for that, it stands below them.
    protected override void FitWindow()
    {
        var room = (Canvas.Page.X - ButtonsWidth) / 2 - Edge;
        var beside = room >= LeastHeader;
        var top = beside ? ButtonsTop : ButtonsTop + ButtonsHeight + Gaps.XS;
        _line.Offset = new(0, -top - ShopSubTabData.UsualHeaderPosition);
        _line.Margins = new(Edge + Gaps.XS, 0, beside ? Canvas.Page.X - Edge - room + Gaps.L : Edge + Gaps.XS, 0);
        HeaderText.Align = beside ? Align.Start : Align.Center;
        ViewContainer.Margins = new(0, beside ? ButtonsTop + ButtonsHeight + Gaps.S : top + HeaderHeight, 0, Sizes.TabBar);
    }

    /// In the widest windows not every page begins at the edge. The header stands over the first of its goods.
    protected override void Arranged()
    {
        base.Arranged();
        if (Canvas.Page.X > MostOfPage
            && ViewContainer.Find<Grid>(hidden: false)?.Children.OfType<Node2D>().FirstOrDefault(part => part.Active) is { } goods)
            _line.Margins = _line.Margins with { Left = goods.To(ViewContainer, Vector2.Zero).X + Gaps.XS };
    }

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
