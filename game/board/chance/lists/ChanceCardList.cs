namespace Wendlow;

/// Cards that are written in a catalogue.
public sealed class ChanceCardList(params IReadOnlyList<ChanceActionConfig> chanceActionCards) : BaseChanceCardList
{
    public override IEnumerable<IChanceActionCard> GetChanceActionCards() => chanceActionCards;
}
