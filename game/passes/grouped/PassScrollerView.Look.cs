/*
 * Builds the node tree of the pass screen once, in the constructor, and keeps the nodes that the
 * rest of the class fills with colours, texts and pictures later. The rows scroll in a clipped
 * frame, with the light for reached rows behind them and the strip of group names above them. The
 * foot holds the content button, the offer for the next group and a line of thanks; ShowUpgrade
 * and PassUpgradedStateChanger decide which of the last two is seen. FitWindow sizes the
 * foreground picture to the window.
 */
namespace Wendlow;

partial class PassScrollerView
{
    const string Header = "Header", Spacer = "Spacer";
    /// <summary>
    /// The list's top padding. A list that opens scrolled by FirstRowPosition therefore keeps just
    /// Gaps.XS above its first row.
    /// </summary>
    const float StripHeight = 92, RoomAboveRows = PassScrollerViewController.FirstRowPosition + Gaps.XS;

    /// How far the light stands out above and beside the reached rows.
    const float Rim = PassPage.Edge - Gaps.XS;

    readonly PassPage _page;
    readonly ItemVisualsHandle _visualsHandle, _passVisualsHandle;
    readonly Row _strip = new();
    readonly RoundedImage _stripGround = new() { CornerRadius = Radii.Card };
    readonly MultiTypeItemViewPool<TierGroupHeaderItemView, TierGroupHeaderItemModel> _tierGroupHeaderPool;
    readonly LoadableImage _loadableBackgroundImage = new() { Fit = Fit.Cover, Mask = true, LoadingStateChanger = new() };
    readonly LoadableImage _loadableForegroundImage = new() { Fit = Fit.Cover, Mask = true, LoadingStateChanger = new() };
    readonly Particles _fireworks = new(Bursts.Firework) { Anchor = Anchor.Center };
    readonly Label _upgradeText = new() { Style = Fonts.Small.In(Hues.Ink), Wrap = true, Align = Align.Center, Grow = 1 };
    readonly PriceButtonItemView _price;

    /// `visuals` has the looks of the pass, of its rewards and of its prices. `passVisuals` names a season without a title.
    public PassScrollerView(ItemVisualsHandle visuals, ItemVisualsHandle passVisuals)
    {
        _visualsHandle = visuals;
        _passVisualsHandle = passVisuals;
        // InitGroupHeaders picks one of these two looks by name, so the names here and there must
        // stay the same constants.
        _tierGroupHeaderPool = new(_strip) { ItemTypes = [new(Header, TierGroupHeaderItemView.Header), new(Spacer, TierGroupHeaderItemView.Spacer)] };
        TierScroller = new(() => new(visuals)) { Gap = Gaps.S, Padding = new(PassPage.Edge, RoomAboveRows, PassPage.Edge, PassPage.FootHeight + Gaps.M) };
        // The light is a sibling of the scroller and not part of its content, so it has to be
        // moved by hand with each scroll; otherwise the rows would slide away from it.
        TierScroller.Scrolled += () => UnlockedArea.Shift = new(0, TierScroller.ScrollPosition);
        var strip = new Node2D { Anchor = Anchor.FillTop, Height = StripHeight, Margins = new(PassPage.Edge, 0), Children = [_stripGround, _strip] };
        strip.Offset = new(0, -Gaps.S);
        var rows = new RowsFrame { Mask = true, Margins = new(0, StripHeight + Gaps.M, 0, 0), Children = [UnlockedArea, TierScroller] };
        _page = new(new Node2D { Children = [rows, strip] }, new("compass", "hiking-boot", "tent", "world-map"));
        _page.Backdrop.AddAll(_loadableBackgroundImage, _loadableForegroundImage);

        _price = new(visuals, Sizes.Button) { Width = 330 };
        Upgrade = new Row(Gaps.M) { Grow = 1, Children = [_upgradeText, _price] };
        var thanks = new Label { Text = Terms.Get("Pass/AllOpen"), Style = Fonts.Label, Wrap = true, Align = Align.Center, Grow = 1 };
        _page.FootRow.AddAll(ContentButton, Upgrade, thanks);
        // False hides the thanks and true shows them; the controller passes in whether all groups
        // are open.
        PassUpgradedStateChanger = new(new SetEnabledStateSwitcher(thanks, false, true));
        ContentCanvasGroup = _page;
        Children = [_page, _fireworks, Loading];
    }

    public TimerText TimerText => _page.TimerText;
    public Button CloseButton => _page.CloseButton;
    public Button InfoButton => _page.InfoButton;
    public PushButton ContentButton { get; } = new(Terms.Get("Pass/Rewards"), Hues.Info) { Width = 300 };
    public Button UpgradeButton => _price.Button!;
    public PriceItemView UpgradePriceView => _price;
    public LoadingIcon Loading { get; } = new();
    public BoolStateChanger PassUpgradedStateChanger { get; }
    public PassTierScrollerViewPool TierScroller { get; }
    public RoundedImage UnlockedArea { get; } = new()
    {
        Anchor = Anchor.FillTop,
        Offset = new(0, Rim - RoomAboveRows),
        Height = 0,
        Margins = new(Gaps.XS, 0),
        CornerRadius = Radii.Popup,
    };

    Row Upgrade { get; }

    /// Hills behind the title, whose feet are lost in mist. In a broad window they are larger, and stand at the page's foot.
    protected override void FitWindow()
    {
        const float Hills = 600, Mist = 80;
        var hills = _loadableForegroundImage;
        // How many times the canvas width fits into the window. At 1.5 the hills are 900 high and
        // their mist 120.
        var size = Canvas.WindowWidth / Canvas.Closeup / Canvas.Width;
        // The margin of one percent keeps a rounding error in the division from making a normal
        // window broad.
        var broad = size > 1.01f;
        hills.Anchor = broad ? Anchor.FillBottom : Anchor.FillTop;
        hills.Height = size * Hills;
        hills.Offset = new(0, Canvas.Wide ? PassPage.FootHeight - Radii.Popup - size * Mist : broad ? 0 : 180);
    }

    /// The group that the button at the foot opens; without one there is no button.
    public void ShowUpgrade(PassTierGroup? group)
    {
        // Null for a missing group and for one without a product item. Both hide the whole offer,
        // and the old text and price simply stay in it unseen.
        var price = group?.ProductItem()?.Create().Price;
        Upgrade.Active = price != null;
        if (price == null)
            return;
        // A price can only have come from a group, so the group is not null here.
        _upgradeText.Text = Terms.Format("Pass/UnlockGroup", Terms.OrText(group!.GroupName));
        _price.Show(Wallet.Economy, price);
    }

    /// The light behind the rows stays round at the top while they scroll.
    sealed class RowsFrame : Node2D
    {
        /// <summary>
        /// The box ends one corner radius below the area, so its lower round corners fall outside
        /// and the rows are cut straight at the foot.
        /// </summary>
        protected override void Clip(SKCanvas canvas) =>
            canvas.ClipBox(new(Gaps.XS, 0, Area.Right - Gaps.XS, Area.Bottom + Radii.Popup), Radii.Popup);
    }
}
