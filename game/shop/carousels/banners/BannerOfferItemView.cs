/*
 * Lays a product out on a BannerCard and fills it from its visual config: any config gives hint
 * and icon, and a BannerOfferVisualConfig also gives tone and title. Start calls AssignButtons,
 * which adds the way to the offer. A derived class can override ShowTitle to keep a title of its
 * own.
 */
namespace Wendlow;

/// A product as the page of a carousel. The picture of an offer's banner leads to its popup.
public class BannerOfferItemView : ProductCell
{
    readonly Label _hint = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true };
    Button? _openButton;

    public BannerOfferItemView(EconomyAssets items, int heap) : base(items, new(Gaps.S))
    {
        ShopItemViewVisuals = items.BannerVisuals;
        ItemView = ItemTemplates.Reward(items.RowVisuals, size: new(150));
        PriceItemView!.Width = 320;
        Card = Add(new BannerCard(heap, ItemView, new Column { Grow = 1, Children = [_hint, Extras] }, PriceItemView));
    }

    public bool OpensOffer { get; init; }
    public FlowStackHandle? FlowStackHandle { get; set; }

    protected BannerCard Card { get; }

    public void SetFlowStackHandle(FlowStackHandle flowStackHandle) => FlowStackHandle = flowStackHandle;

    public void AssignButtons()
    {
        // A handle set after Start has no effect until AssignButtons is called again. The check of
        // _openButton keeps repeated calls from adding a second button, and the click reads
        // FlowStackHandle anew.
        if (!OpensOffer || FlowStackHandle == null || _openButton != null)
            return;
        _openButton = Card.Picture.Add(ScaleOnInput.ButtonFor(Card.Title));
        _openButton.Clicked += () => FlowStackHandle.GoToOffer(this);
    }

    protected override void Start() => AssignButtons();

    protected override void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig)
    {
        _hint.Text = Terms.OrText(visualConfig.Description);
        Card.Icon = visualConfig.Icon;
        if (visualConfig is not BannerOfferVisualConfig banner)
            return;
        Card.Tone = banner.BackgroundColor;
        ShowTitle(banner);
    }

    protected virtual void ShowTitle(BannerOfferVisualConfig banner)
    {
        Card.Title.SetGraphics(banner.BigHeaderGraphic);
        Card.Title.SetText(Terms.OrText(banner.GetName(1)));
    }
}
