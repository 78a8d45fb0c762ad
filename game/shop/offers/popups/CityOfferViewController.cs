/*
 * Dresses the offer's popup in a city's picture and title once the base has filled it. `Init` with
 * the city has to come before `InitView`; without a city the popup keeps its usual look.
 */
namespace Wendlow;

/// Sells an offer in the colours of one city, before its picture.
public sealed class CityOfferViewController : OfferShopViewController
{
    CityConfig? _cityConfig;

    public void Init(CityConfig? cityConfig) => _cityConfig = cityConfig;

    public override void InitView(ShopView view)
    {
        base.InitView(view);
        if (view is not OfferShopView popup || _cityConfig is not { } city)
            return;
        popup.BackgroundImage.Picture = city.CityRoadmapImage;
        popup.BackgroundImageLoader.Active = city.CityRoadmapImage == null;
        // The dark tint lies over the loader's picture only; a picture at hand is shown untinted.
        popup.BackgroundImageOverlay.Tint = city.CityRoadmapImage == null ? Hues.Night.Fade(0.3f) : SKColors.White.Fade(0);
        if (city.CityRoadmapImage == null)
            popup.BackgroundImageLoader.Init(WendlowManager.TempImageCache, city.BackgroundImageReference);
        popup.Headline.Padding = new(Gaps.M, 0);
        popup.TitleText.Grow = 1;
        popup.TitleText.ShowDeal(city);
    }
}
