namespace Tallymar;

/// An item type whose amounts grow with the player's way. The table is the economy's own and goes on changing.
public interface IScaledItemConfig
{
    void SetScaleTable(IReadOnlyDictionary<string, float> scaleTable);
}
