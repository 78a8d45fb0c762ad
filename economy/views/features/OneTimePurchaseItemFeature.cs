namespace Tallymar;

/// For what is bought only once: pale and with its price until the player has it.
public sealed class OneTimePurchaseItemFeature(Node2D canvasGroup, float nonOwnedAlpha, Node buyButtonContent, Node? boughtContent = null) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals)
    {
        if (newItem is not IProductItem product || economy.GetFactory(product.ReceivedItem.TypeName) is not { } type)
            return;
        var owned = economy.AmountOf(type);
        canvasGroup.Alpha = owned < 1 ? nonOwnedAlpha : 1;
        buyButtonContent.Active = owned == 0;
        boughtContent?.Active = owned > 0;
    }
}
