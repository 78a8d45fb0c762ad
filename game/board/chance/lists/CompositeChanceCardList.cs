namespace Wendlow;

/// Piles that are put together while the game runs. All are asked at once.
public sealed class CompositeChanceCardList(params BaseChanceCardList[] chanceCardLists) : IChanceCardList
{
    public IEnumerable<IChanceActionCard> GetChanceActionCards() => [.. chanceCardLists.SelectMany(list => list.GetChanceActionCards())];
}
