namespace Wendlow;

/// The cell of an offer before the picture of the city where she is. The popup's title names the city.
public sealed class CityOfferItemView : ProductRow
{
    public CityOfferItemView(EconomyAssets places) : base(places, onPaper: true)
    {
        Ground.Add(Background, 0);
        Hint.Style = Hint.Style.In(Hues.Ink);
    }

    public Image Background { get; } = new() { Free = true, Solid = false, Fit = Fit.Cover, Margins = new(Gaps.XS, Gaps.XS), Alpha = 0.2f };

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        base.Init(economy, factory, item);
        Background.Picture = WendlowUserDataManager.GetCurrentCityConfig()?.CityRoadmapImage;
    }
}
