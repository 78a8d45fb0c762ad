namespace Tallymar;

/// An item type that can raise the limit of another balance, an `IUpgradeableItem`. Owning it is not enough: whoever hands it out calls these.
public interface IUpgradeItemConfig
{
    void AddUpgradeItemConfig(Economy economy, int upgrade);
    void SetUpgradeItemConfig(Economy economy, int upgrade);
}
