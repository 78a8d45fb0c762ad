namespace Tallymar;

/// An item type whose limit grows with the `Upgrade` of the player's balance.
public interface IUpgradeableItemConfig : IItemFactory
{
    void SetUpgrade(int upgrade);
}
