namespace Wendlow;

/// Several piles as one, which can be part of another. Each is read only when its turn comes.
public sealed class CompoundChanceCardListAsset(params IReadOnlyList<BaseChanceCardList> cardLists) : BaseChanceCardList
{
    public override IEnumerable<IChanceActionCard> GetChanceActionCards() => cardLists.SelectMany(list => list.GetChanceActionCards());

    public override IEnumerable<IChanceActionCard> GetChanceActionCards(int locale) => cardLists.SelectMany(list => list.GetChanceActionCards(locale));
}
