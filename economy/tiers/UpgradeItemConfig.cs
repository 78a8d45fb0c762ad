namespace Tallymar;

/// Something that opens at a level of experience. It may also raise the limit of another balance, once somebody calls for that.
public class UpgradeItemConfig : CappedItemConfig, IUpgradeItemConfig
{
    public bool AlwaysOwned { get; set; }
    public ScriptableObjectItemConfig? ItemConfigToUpgrade { get; set; }

    public override Type ItemTransactorType => typeof(UpgradeItemTransactor);

    public void AddUpgradeItemConfig(Economy economy, int upgrade) => Apply(economy, item => item.AddUpgrade(upgrade));

    public void SetUpgradeItemConfig(Economy economy, int upgrade) => Apply(economy, item => item.Upgrade = upgrade);

    void Apply(Economy economy, Action<IUpgradeableItem> change)
    {
        if (ItemConfigToUpgrade == null)
            return;
        if (economy.GetItem(ItemConfigToUpgrade) is IUpgradeableItem item)
            change(item);
        else
            Log.Error("Item is not upgradeable");
    }
}
