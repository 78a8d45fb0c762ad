namespace Tallymar;

/// A balance whose limit can be raised for this player.
public interface IUpgradeableItem
{
    int Upgrade { get; set; }

    void AddUpgrade(int amount);
}
