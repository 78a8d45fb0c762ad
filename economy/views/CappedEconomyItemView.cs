namespace Tallymar;

/// What the player has of what she can have at most.
public class CappedEconomyItemView : LimitedEconomyItemView
{
    public override int MaxAmount => (Factory as ICappedItemConfig)?.MaxAmount ?? 1;
}
