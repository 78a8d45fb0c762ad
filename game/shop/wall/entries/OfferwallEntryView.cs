namespace Wendlow;

/// What the entries of sections have in common. Whoever makes one says what it consists of.
public abstract class OfferwallEntryView : Node2D, IItemView<OfferwallProduct>, ITypedItemView<OfferwallProduct>, IClickableItemView
{
    const string Cash = "Cash";

    Action<IClickableItemView>? _onClick;
    OfferwallProduct? _item;

    /// Its button is the entry's.
    public required PriceItemView PriceItemView
    {
        get;
        init
        {
            field = value;
            value.Button?.Clicked += () => _onClick?.Invoke(this);
        }
    }

    public Button? Button => PriceItemView.Button;
    public Label? AmountText { get; init; }
    public ItemVisualsHandle? ItemVisualsHandle { get; init; }
    public IReadOnlyList<IItemViewFeature> Features { get; init; } = [];

    public virtual string TypeName => _item?.TypeName ?? "";

    public virtual void Init(OfferwallProduct product) => _item = product;

    public virtual OfferwallProduct GetItem() => _item!;

    public virtual void RegisterCallback(Action<IClickableItemView> action) => _onClick = action;

    public virtual void UnregisterCallback() => _onClick = null;

    protected IItemVisualConfig? ShowReward(IEconomyItem reward)
    {
        var isCash = reward.TypeName == Cash;
        AmountText?.Markup = TypeName == AdFreeTime.TypeName
            ? AdFreeTime.Gain(reward.Amount)
            : (isCash ? "" : "x") + reward.Amount.GetPrettyNumber(formatThousands: isCash);
        if (ItemVisualsHandle?.GetVisualConfig(reward) is not { } look)
            return null;
        foreach (var feature in Features)
            feature.Init(reward, Wallet.Economy, look);
        return look;
    }

    /// A product that stands as the price is only the till: what is asked is its own price.
    protected void ShowPrice(BundleLineItem line)
    {
        var price = line.ItemType is ProductBundleItemConfig product ? product.Create().Price : line.EconomyItem();
        PriceItemView.Init(Wallet.Economy, price.TypeName.GetItemFactory()!);
        PriceItemView.Init(price);
    }
}
