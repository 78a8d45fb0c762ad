namespace Tallymar;

/// An item type that raises the limit of another balance.
public interface IUpgradeItemConfig
{
    void AddUpgradeItemConfig(Economy economy, int upgrade);

    void SetUpgradeItemConfig(Economy economy, int upgrade);
}
