namespace Wendlow;

/// Several piles as one. Each is asked when the reader comes to it.
public sealed class CompoundChanceCardListAsset(params IReadOnlyList<BaseChanceCardList> cardLists) : BaseChanceCardList
{
    public override IEnumerable<IChanceActionCard> GetChanceActionCards() => cardLists.SelectMany(list => list.GetChanceActionCards());

    public override IEnumerable<IChanceActionCard> GetChanceActionCards(int locale) => cardLists.SelectMany(list => list.GetChanceActionCards(locale));
}
