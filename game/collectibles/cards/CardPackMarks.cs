namespace Wendlow;

/// Lies over the picture of a closed pack: how many cards can be in it, and stars for the better packs and for one with a single card.
/// Over anything else it shows nothing.
public sealed class CardPackMarks : Node2D, IItemViewFeature
{
    readonly Label _cardCountText = new();
    readonly Chip _cards;
    readonly Row _starsContainer = new(2) { Anchor = Anchor.Bottom, Pivot = new(0.5f), Height = StarMark.Side, Scale = new(1.5f) };
    readonly ItemViewPool<StarMark> _starViewPool;

    public CardPackMarks()
    {
        Touchable = false;
        _starViewPool = new(_starsContainer, () => new(Hues.Legendary));
        _cards = new(_cardCountText) { Tone = Hues.Night, Height = 48, Anchor = Anchor.TopLeft, Pivot = new(0.2f, 0.7f) };
        Children = [_cards, _starsContainer];
    }

    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => Show(newItem.TypeName);

    public void Show(string typeName)
    {
        var pack = typeName.GetItemFactory() as CardPackItemConfig;
        Active = pack != null;
        if (pack is not { LootTable: var table })
            return;
        _starsContainer.Active = pack.TypeName.Contains("Premium") || table.MinimumCardDropIndex > 0 || table.AmountOfCards < 2;
        _starViewPool.GetItemViews(table.MinimumCardDropIndex + 1);
        _cardCountText.Text = table.LootItems.FirstOrDefault()?.RewardItem.Amount is > 1 and var most ? $"1–{most}" : "1";
    }
}
