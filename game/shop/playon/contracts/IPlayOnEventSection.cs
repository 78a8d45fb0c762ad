namespace Wendlow;

/// A section that shows the points in events which would be lost.
public interface IPlayOnEventSection
{
    void SetEventItems(IReadOnlyList<IEconomyItem>? eventItems, int amount);
}
