/*
 * Finds the ad-free item among the product's children or the pinned views and writes its length
 * into the hint, or "???" if there is none.
 */
namespace Wendlow;

/// The cell of time without films, which says how many days it is.
public sealed class AdfreeOfferShopBundleItemView(EconomyAssets items, RechargableItemConfig adfreeDurationItem) : ProductRow(items, onPaper: true)
{
    protected override void SetupItems()
    {
        base.SetupItems();
        var time = (ChildrenItems ?? []).Concat(SpecificChildItems.Select(pinned => pinned.ItemView.GetItem()))
            .FirstOrDefault(child => child?.TypeName == adfreeDurationItem.TypeName);
        // `TotalDays` keeps fractions: 1440 minutes give 1, 720 give 0.5.
        Hint.Text = time == null ? "???" : Terms.Format("AdFreeDuration", TimeSpan.FromMinutes(time.Amount).TotalDays);
        Hint.Active = true;
        if (time != null && ItemView!.GetItem() == time)
            ItemView.AmountText!.Markup = AdFreeTime.Gain(time.Amount);
    }
}
