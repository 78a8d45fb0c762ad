/*
 * Lays the current city's picture and deal title over a product row. Both are set on each `Init`,
 * after the base has set up the product.
 */
namespace Wendlow;

/// The cell of an offer in the dress of the city where she is.
public sealed class CityOfferItemView : ProductRow
{
    public CityOfferItemView(EconomyAssets items) : base(items, onPaper: true)
    {
        // Index 0 puts the picture before the ground's other children, and the title likewise
        // before the other texts.
        Ground.Add(Background, 0);
        Texts.Add(Title, 0);
        Hint.Style = Hint.Style.In(Hues.Ink);
    }

    public Image Background { get; } = new() { Free = true, Solid = false, Fit = Fit.Cover, Margins = new(Gaps.XS, Gaps.XS), Alpha = 0.2f };
    public BigHeaderText Title { get; } = new(size: 44) { Align = Align.Start };

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        base.Init(economy, factory, item);
        // Without a city the row keeps its picture and title as they were.
        if (WendlowUserDataManager.GetCurrentCityConfig() is not { } city)
            return;
        Background.Picture = city.CityRoadmapImage;
        Title.ShowDeal(city);
    }
}
