namespace Wendlow;

/// A pile that could ship with the game, in one language or in several. None does.
public abstract class BaseChanceCardList : IChanceCardList
{
    public abstract IEnumerable<IChanceActionCard> GetChanceActionCards();

    /// `locale` is the service's number of the language.
    public virtual IEnumerable<IChanceActionCard> GetChanceActionCards(int locale) => GetChanceActionCards();
}
