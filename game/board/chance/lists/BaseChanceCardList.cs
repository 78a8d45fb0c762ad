namespace Wendlow;

/// A pile that ships with the game, in one language or in several.
public abstract class BaseChanceCardList : IChanceCardList
{
    public abstract IEnumerable<IChanceActionCard> GetChanceActionCards();

    /// `locale` is the service's number of the language.
    public virtual IEnumerable<IChanceActionCard> GetChanceActionCards(int locale) => GetChanceActionCards();
}
