namespace Wendlow;

/// Lets a view show the player's balance of one type, without a controller. One that counts down to a refill also follows it.
public sealed class InitializeEconomyItemView(EconomyItemView itemView, ScriptableObjectItemConfig itemConfig) : Node
{
    protected override void Start()
    {
        var economy = Wallet.Economy;
        itemView.Init(economy.GetItem(itemConfig) ?? itemConfig.Create(0));
        (itemView as RechargingEconomyItemView)?.Init(economy, itemConfig);
    }
}
