namespace Wendlow;

/// A pile of chance cards, for tools and tests. In play the service draws each card, and there is no pile.
public interface IChanceCardList
{
    IEnumerable<IChanceActionCard>? GetChanceActionCards();
}
