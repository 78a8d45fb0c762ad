namespace Tallymar;

/// An item type that can raise the limit of another balance, an `IUpgradeableItem`. Owning it is not enough: whoever hands it out calls these.
public interface IUpgradeItemConfig
{
    /// Raises the limit by so much more.
    void AddUpgradeItemConfig(Economy economy, int upgrade);

    /// The limit is raised by so much in all.
    void SetUpgradeItemConfig(Economy economy, int upgrade);
}
