namespace Wendlow;

/// A pile of chance cards.
public interface IChanceCardList
{
    IEnumerable<IChanceActionCard>? GetChanceActionCards();
}
