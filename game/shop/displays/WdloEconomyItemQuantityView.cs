namespace Wendlow;

/// The game's reward: souvenirs and looks are named instead of counted, and time without films is written as time.
public sealed class WdloEconomyItemQuantityView : EconomyItemQuantityView
{
    EconomyItemView? _ownView;
    string? _ownViewType;

    public IReadOnlyList<Paintable> RarityImages { get; init; } = [];
    public IReadOnlyList<SKColor> RarityColors { get; init; } = [.. Enum.GetValues<Rarity>().Select(rarity => rarity.Tone())];

    public BoolStateChanger? IsExclusive { get; init; }

    /// Shows most items. One whose look brings a view of its own is shown by that, in the cell's place; without a cell such views are not used.
    public Node2D? Cell { get; init; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        if (_ownViewType != TypeName)
            FindOwnView();
        _ownView?.Init(item);
    }

    public override void Refresh(IEconomyItem item)
    {
        base.Refresh(item);
        _ownView?.Init(item);
    }

    /// What exists only once has a word for an amount, and gets its colours on the way.
    public override string GetFormattedAmount(int amount)
    {
        (string Term, Rarity Rarity)? exclusive = EconomyManager.Current?.GetFactory(TypeName) switch
        {
            SouvenirItemConfig => ("Souvenir", Rarity.Legendary),
            Cosmetic cosmetic => ("Cosmetic", cosmetic.ItemRarity),
            _ => null,
        };
        IsExclusive?.SetState(exclusive != null);
        if (exclusive is not var (term, rarity))
            return TypeName == AdFreeTime.TypeName ? AdFreeTime.Gain(amount) : base.GetFormattedAmount(amount);
        HiddenAmount = false;
        foreach (var image in RarityImages)
            image.Color = RarityColors[(int)rarity];
        return Terms.Get(term);
    }

    void FindOwnView()
    {
        _ownViewType = TypeName;
        _ownView?.Destroy();
        _ownView = Cell == null ? null : VisualConfig?.ItemViewPrefab?.Invoke() as EconomyItemView;
        Cell?.Active = _ownView == null;
        if (_ownView == null)
            return;
        _ownView.Size = Cell!.Size;
        Add(_ownView).MoveToIndex(0);
    }
}
