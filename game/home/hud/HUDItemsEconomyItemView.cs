namespace Wendlow;

/// The counter of an item with a cap that also comes without one. While she has any of those, a cap would only confuse.
public sealed class HUDItemsEconomyItemView : CappedEconomyItemView
{
    const float Smallest = 28;

    bool _registeredNoCapCallback;

    public ScriptableObjectItemConfig? NoCapItemConfig { get; set; }

    /// Those of both kinds. It is asked for before each new text, so how the text is written is settled here too.
    public override int Amount
    {
        get
        {
            var extra = Economy?.AmountOf(NoCapItemConfig) ?? 0;
            AmountFormat = extra < 1 ? "{0}/{1}" : "{0}";
            AmountText?.Align = extra < 1 ? Align.End : Align.Center;
            AmountText?.AutoSize = (Smallest, extra < 1 ? 37 : 50);
            return extra + base.Amount;
        }
    }

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        if (_registeredNoCapCallback || NoCapItemConfig == null)
            return;
        _registeredNoCapCallback = true;
        economy.RegisterTypedItemUpdatedCallback(NoCapItemConfig, UpdatedNoCapItem);
    }

    public void UpdatedNoCapItem(IEconomyItem item, IItemFactory factory) => OnItemUpdated(Economy!.GetItem(Factory)!, Factory!);

    protected override void SetAmountText(int amount)
    {
        if (Economy != null)
            AmountText?.Text = AmountFormat == "" ? $"{amount}/{MaxAmount}" : string.Format(AmountFormat, amount, MaxAmount);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (_registeredNoCapCallback)
            Economy!.UnregisterTypedItemUpdatedCallback(NoCapItemConfig!, UpdatedNoCapItem);
    }
}
