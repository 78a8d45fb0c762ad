namespace Wendlow;

/// What a host asks of a carousel that stands in one of its containers.
public interface IShopCarousel
{
    bool IsEmpty();

    void EnsureCarouselReady();
}
