/*
 * Puts a city's background into the banner's picture and takes the title from the city.
 */
namespace Wendlow;

/// A banner in the dress of a city, before its picture.
public sealed class CityBannerOfferItemView : BannerOfferItemView
{
    readonly LoadingBackgroundImage _loadingBackgroundImage = new() { Fit = Fit.Cover };
    CityConfig? _city;

    public CityBannerOfferItemView(EconomyAssets items) : base(items, heap: 0)
    {
        OpensOffer = true;
        Card.Picture.Add(_loadingBackgroundImage, 0);
    }

    public void Init(CityConfig cityConfig)
    {
        _city = cityConfig;
        _loadingBackgroundImage.Init(WendlowManager.TempImageCache, cityConfig.BackgroundImageReference);
        Card.Title.ShowDeal(cityConfig);
    }

    protected override void ShowTitle(BannerOfferVisualConfig banner)
    {
        // Once Init has stored a city, the config's name may not replace what ShowDeal has set,
        // whichever of the two runs last.
        if (_city == null)
            base.ShowTitle(banner);
    }
}
