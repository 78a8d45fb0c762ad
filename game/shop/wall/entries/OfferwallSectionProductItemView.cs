namespace Wendlow;

/// An entry of a section, which may be claimed and may bear a badge.
public class OfferwallSectionProductItemView : OfferwallEntryView
{
    public BoolStateChanger ClaimedStateChanger { get; init; } = new();
    public EconomyItemQuantityViewPool? ItemView { get; init; }

    public Label? SaleText { get; init; }
    public Node? SaleContainer { get; init; }

    /// What has nothing extra bears its description instead. Off where there is no room for it.
    public bool DescribedByBadge { get; init; } = true;

    /// The first of a bundle stands for all of it.
    public bool DisplayOnlyOneItem { get; init; } = true;

    /// Nobody needs a look twice, so one that she owns counts as claimed.
    public bool IsClaimed => WendlowUserDataManager.HasOfferwallClaimed(GetItem().GetOfferId())
        || (GetItem().Goods.TypeName.GetItemFactory() is Cosmetic look && Wallet.Economy.AmountOf(look) > 0);

    public override void Init(OfferwallProduct product)
    {
        base.Init(product);
        RefreshState();
        RefreshPrice();
        var look = ShowReward(product.Goods);
        ShowRows(product.Goods);
        ShowBadge(product.ExtraContentFactor, look);
    }

    public void RefreshState() => ClaimedStateChanger.SetState(IsClaimed, force: true);

    public void RefreshPrice() => ShowPrice(GetItem().Price);

    void ShowRows(IEconomyItem goods)
    {
        IReadOnlyList<IEconomyItem> rows = DisplayOnlyOneItem ? [.. goods.Parts().Take(1)] : goods.Parts();
        ItemView?.Init(rows, initDirectly: true);
        ItemView?.ItemViewPool.Container!.Active = rows.Count > 0;
    }

    void ShowBadge(float factor, IItemVisualConfig? look)
    {
        if (SaleContainer == null || SaleText == null)
            return;
        SaleText.Text = factor > 1 ? $"{((int)MathF.Round((factor - 1) * 100)).GetPercentage()}\n{Terms.Get("EXTRA")}"
            : DescribedByBadge ? Terms.OrText(look?.Description ?? "")
            : "";
        SaleContainer.Active = SaleText.Text != "";
    }
}
