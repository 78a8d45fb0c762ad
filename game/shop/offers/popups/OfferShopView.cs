/*
 * Builds the card of an offer: a banner with background and headline, then the facts, then the
 * body with the product rows. Subclasses add their own parts to `Body` or `Facts`.
 * `OfferShopViewController` calls `Init` and then `ShowAmountLeft` before the products are filled
 * in, and by default again after a successful purchase. `Init` stores `Offer`, on which `Bought`
 * and with it the ladders depend.
 */
namespace Wendlow;

/// An offer on paper: a banner with its title, how long it lasts and how many are left, and its products.
public class OfferShopView : PopupShopView
{
    const float BannerHeight = 210, PrizeSize = 160, PosterSize = 400, SoldOutAlpha = 0.45f;

    readonly Chip _time;
    readonly Node2D _rows;
    readonly Column _poster = new(Gaps.L) { Justify = Align.Center, Align = Align.Center };
    readonly bool _broad;

    /// With many products a `broad` card has them at its right in a wide window.
    public OfferShopView(ItemVisualsHandle cells, bool broad = false) : this(new Column(Gaps.S), cells, broad)
    {
    }

    /// <summary>
    /// For subclasses that bring their own container for the rows; the public constructor passes a
    /// plain column.
    /// </summary>
    protected OfferShopView(Node2D rows, ItemVisualsHandle cells, bool broad = false) : base(rows, cells)
    {
        _rows = rows;
        _time = new(TimerText) { Tone = Hues.Night, Active = false };
        _broad = broad;
        Headline.AddAll(TitleText, Prize);
        Banner = new OfferScenery { Height = BannerHeight, Grow = 1 };
        // The order is that of the layers: the overlay comes after both backgrounds to tint them,
        // and the title after the overlay to stay clear of it.
        foreach (var layer in new Node[] { BackgroundImageLoader, BackgroundImage, BackgroundImageOverlay, Headline, _poster })
            Banner.Add(layer);
        Facts = new(Gaps.S) { Justify = Align.Center, Children = [_time, AmountLeftText] };
        Body = new(Gaps.S) { Children = [rows] };
        var page = new Sides(Gaps.M) { Right = [Body], Children = [Banner, Facts, Body] };
        Popup = new(Terms.Get("Offer/Ribbon"))
        {
            Broad = broad ? Sizes.BroadPopup : 0,
            // So the card stays below the balances.
            MostOfHeight = 0.8f,
            Ribbon = { Tone = Hues.Event },
            Children = [page],
        };
        LoadingContent = Add(new LoadingCover());
    }

    /// Empty keeps the title as it is.
    public string TitleTextTerm { get; init; } = "";

    /// Off for ladders, whose count is no stock.
    public bool ShowsAmountLeft { get; init; } = true;

    public BigHeaderText TitleText { get; } = new(size: 76);

    /// Stands beside the banner's tree and cloud, unless a picture covers them.
    public Row Headline { get; } = new(Gaps.M) { Justify = Align.Center, Padding = new(104, 0, Gaps.M, 0) };

    public Image BackgroundImage { get; } = new() { Fit = Fit.Cover, Solid = false };

    /// <summary>
    /// Plain white, so that the tint alone decides its colour. It starts fully transparent.
    /// </summary>
    public Image BackgroundImageOverlay { get; } = new(Picture.Drawn(2, 2, canvas => canvas.Clear(SKColors.White)))
    {
        Fit = Fit.Stretch,
        Solid = false,
        Tint = SKColors.White.Fade(0),
    };

    public LoadingBackgroundImage BackgroundImageLoader { get; } = new() { Fit = Fit.Cover, Solid = false };
    public TimerText TimerText { get; } = new() { I2Term = "Offer/EndsIn" };
    public Chip AmountLeftText { get; } = new() { Tone = Hues.Event, Active = false };

    protected Node2D Banner { get; }
    protected Image Prize { get; } = new() { DieCut = true, Solid = false, Size = new(PrizeSize) };

    protected Row Facts { get; }
    protected Column Body { get; }

    /// <summary>
    /// Null until `Init` has run, so `Bought` must not be read before.
    /// </summary>
    protected OfferFeatureContent Offer { get; private set; } = null!;

    protected int Bought => Wallet.Economy.AmountOf(Offer);

    /// <summary>
    /// Title and prize are moved, not copied, between headline and poster. Only a broad card in a
    /// wide window uses the poster, where the prize grows from 160 to 400.
    /// </summary>
    protected override void FitWindow()
    {
        var tall = _broad && Canvas.Wide;
        foreach (var part in (Node2D[])[TitleText, Prize])
            part.MoveTo(tall ? _poster : Headline);
        Prize.Size = new(tall ? PosterSize : PrizeSize);
    }

    public virtual void Init(IFeature? feature, OfferFeatureContent offerFeatureContent)
    {
        Offer = offerFeatureContent;
        Prize.Picture = offerFeatureContent.GetItemVisualConfig(VisualContexts.Usual)?.Icon;
        if (TitleTextTerm != "")
            TitleText.SetText(Terms.Get(TitleTextTerm));
        // The chip shows only if `CountDown` reports that there is a time to count.
        _time.Active = TimerText.CountDown(feature);
    }

    /// <summary>
    /// A cap of 5 with 3 remaining reads 3/5, and a cap of 0 hides the chip. At the cap the rows
    /// fade to 0.45 and take no clicks, but with `ShowsAmountLeft` off they stay usable whatever
    /// the count.
    /// </summary>
    public void ShowAmountLeft(OfferFeatureContent offer)
    {
        AmountLeftText.Active = ShowsAmountLeft && offer.MaxAmount > 0;
        AmountLeftText.Text = Terms.Format("Offer/Left", $"{offer.RemainingAmount}/{offer.MaxAmount}");
        _rows.Interactive = !ShowsAmountLeft || offer.CanPurchase;
        _rows.Alpha = _rows.Interactive ? 1 : SoldOutAlpha;
    }
}
