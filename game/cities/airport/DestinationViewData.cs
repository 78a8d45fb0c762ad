namespace Wendlow;

/// What a boarding card shows. `Index` is its place among the cards, `CityIndex` the city's among all cities.
/// With `IsPurchase` the card shows a price in place of the ticket; the game deals none of these.
public sealed record DestinationViewData(
    CityConfig CityConfig, BackgroundImageCache BackgroundImageCache, bool IsPurchase, int Index, IProductItemFactory Purchase, int CityIndex)
{
    /// She has been there, or the draw has not offered it.
    public bool IsClosed { get; init; }
}
