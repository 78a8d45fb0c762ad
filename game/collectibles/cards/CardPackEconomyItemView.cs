namespace Wendlow;

/// A closed pack among other items: how many packs, how many cards at most in each, and stars for the better ones.
public sealed class CardPackEconomyItemView : EconomyItemView
{
    readonly MarkButton _infoButton = new(Mark.Help) { Anchor = Anchor.TopRight, Pivot = new(0.7f), Size = new(56) };
    readonly Label _cardCountText = new();
    readonly Row _starsContainer = new(2) { Anchor = Anchor.Bottom, Pivot = new(0.5f), Height = StarMark.Side, Scale = new(1.5f) };
    readonly ItemViewPool<StarMark> _starViewPool;

    public CardPackEconomyItemView(ItemVisualsHandle place)
    {
        var cell = new RewardCell();
        VisualsHandle = place;
        IconImage = cell.IconImage;
        AmountText = cell.AmountText;
        Size = cell.Size;
        _starViewPool = new(_starsContainer, () => new(Hues.Legendary));
        _infoButton.Clicked += ShowInfo;
        var cards = new Chip(_cardCountText) { Tone = Hues.Night, Height = 48, Anchor = Anchor.TopLeft, Pivot = new(0.2f, 0.7f) };
        Children = [cell, cards, _starsContainer, _infoButton];
    }

    /// Also for a single pack.
    public bool AlwaysShowCount { get; init; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        if (item.Amount == 1 && !AlwaysShowCount)
            AmountText!.Text = "";
        if (item.TypeName.GetItemFactory() is not CardPackItemConfig { LootTable: var table } pack)
            return;
        _starsContainer.Active = pack.TypeName.Contains("Premium") || table.MinimumCardDropIndex > 0 || table.AmountOfCards < 2;
        _starViewPool.GetItemViews(table.MinimumCardDropIndex + 1);
        _cardCountText.Text = $"{table.LootItems.FirstOrDefault()?.RewardItem.Amount}";
    }

    void ShowInfo() => ToolTipManager.Instance.ShowTextToolTip(Terms.OrText(VisualConfig?.Description ?? ""), _infoButton, duration: 2.5f, yPos: 100, scale: 1);
}
