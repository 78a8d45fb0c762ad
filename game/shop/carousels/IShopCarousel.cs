namespace Wendlow;

/// What a host asks of a carousel that stands in one of its containers.
public interface IShopCarousel
{
    /// An empty one is hidden together with its heading.
    bool IsEmpty();

    /// Sets pages and dots up as soon as the banners are there.
    void EnsureCarouselReady();
}
