namespace Wendlow;

/// An entry with no more than its reward and its price. The shop's daily gifts look otherwise (`DailyShortRewardItem`).
public class DailyRewardProductItemView : OfferwallEntryView
{
    public override void Init(OfferwallProduct product)
    {
        base.Init(product);
        ShowReward(product.Item);
        PriceItemView.Active = product.Price.ItemType is ProductBundleItemConfig;
        if (PriceItemView.Active)
            ShowPrice(product.Price);
    }
}
