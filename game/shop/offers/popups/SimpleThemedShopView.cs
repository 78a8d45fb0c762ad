namespace Wendlow;

/// A popup that takes title, description and picture from its offer.
public class SimpleThemedShopView : OfferShopView
{
    public const string VisualsContext = "OfferPopupVisuals";

    const float FadeSeconds = 0.1f;

    public SimpleThemedShopView(ItemVisualsHandle cells) : base(cells) => Body.Add(DescriptionText, 0);

    public Label DescriptionText { get; } = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center };

    /// Called once for each showing. The base's `Init` also runs after each purchase, and leaves the dress alone.
    public new virtual void Init(IFeature? feature, OfferFeatureContent offerFeatureContent)
    {
        base.Init(feature, offerFeatureContent);
        if (offerFeatureContent.GetItemVisualConfig(VisualsContext) is not SimpleThemedOfferVisualConfig look)
            return;
        if (look.Background != null)
        {
            BackgroundImage.Picture = look.Background;
            BackgroundImage.Alpha = 0;
            BackgroundImage.FadeTo(1, FadeSeconds);
        }
        Prize.Picture = look.Icon;
        DescriptionText.Text = look.Description;
        TitleText.SetText(look.Name);
        TitleText.SetGraphics(look.BigHeaderGraphic);
    }
}
