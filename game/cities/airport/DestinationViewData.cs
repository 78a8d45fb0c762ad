namespace Wendlow;

/// What a boarding card shows. `Index` is its place among the cards, `CityIndex` the city's among all cities.
public sealed record DestinationViewData(
    CityConfig CityConfig, BackgroundImageCache BackgroundImageCache, bool IsPurchase, int Index, IProductItemFactory Purchase, int CityIndex);
