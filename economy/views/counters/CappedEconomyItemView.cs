namespace Tallymar;

/// What the player has of what she can have at most.
public class CappedEconomyItemView : LimitedEconomyItemView
{
    public BoolStateChanger? HasAnyProgressStateChanger { get; init; }

    public override int MaxAmount => (Factory as ICappedItemConfig)?.MaxAmount ?? 1;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        SetProgress?.Reset();
    }

    protected override void SetAmount(float amount)
    {
        HasAnyProgressStateChanger?.SetStateAnimated(amount >= 1, this);
        base.SetAmount(amount);
        IsFullStateChanger?.SetState(amount >= MaxAmount);
    }
}
