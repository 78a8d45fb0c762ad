/*
 * Feeds countries to the shared carousel, handing each one to its cell.
 */
namespace Wendlow;

/// Flags to page through.
public sealed class CountryItemViewCarousel : ItemViewCarousel<CountryData, CountryItemView>
{
    protected override void Fill(CountryItemView cell, CountryData data) => cell.Init(data);
}
