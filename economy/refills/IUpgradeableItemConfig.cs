namespace Tallymar;

/// An item type whose limit follows the upgrade of the player's balance.
public interface IUpgradeableItemConfig : IItemFactory
{
    void SetUpgrade(int upgrade);
}
