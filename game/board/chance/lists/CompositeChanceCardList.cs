namespace Wendlow;

/// Several piles as one, whose cards are all read at each call. `CompoundChanceCardListAsset` also knows languages, and reads as it goes.
public sealed class CompositeChanceCardList(params BaseChanceCardList[] chanceCardLists) : IChanceCardList
{
    public IEnumerable<IChanceActionCard> GetChanceActionCards() => [.. chanceCardLists.SelectMany(list => list.GetChanceActionCards())];
}
