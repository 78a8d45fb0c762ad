namespace Tallymar;

/// What the player has of what she can have at most.
public class CappedEconomyItemView : LimitedEconomyItemView
{
    ICappedByLevelItemConfig? _byLevel;
    ICappedItemConfig? _capped;

    /// Holds until the view follows a type.
    public CappedByLevelItemConfig? ItemConfig { init => _byLevel = value; }

    public BoolStateChanger? HasAnyProgressStateChanger { get; init; }

    /// How much is the player's already, but still on its way to this counter.
    public int Unshown { get; set; }

    public override int Amount => base.Amount - Unshown;

    public override int MaxAmount => _byLevel?.MaxAmount(Level) ?? _capped?.MaxAmount ?? (Item as ISelfCappedItem)?.MaxAmount ?? 1;

    int Level => Economy?.AmountOf(_byLevel?.ReferenceItem) ?? 0;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        _byLevel = economy.GetItemConfig<ICappedByLevelItemConfig>(itemFactory);
        _capped = economy.GetItemConfig<ICappedItemConfig>(itemFactory);
        base.Init(economy, itemFactory);
        SetProgress?.Reset();
    }

    protected override void SetAmount(float amount)
    {
        HasAnyProgressStateChanger?.SetStateAnimated(amount >= 1 || Level > 0, this);
        base.SetAmount(amount);
        IsFullStateChanger?.SetState(amount >= MaxAmount);
    }
}
