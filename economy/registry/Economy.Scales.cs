namespace Tallymar;

/// How much more things are worth the farther the player has come, by item type. Without an entry the scale is 1.
public sealed partial class Economy
{
    readonly Dictionary<string, float> _scaleTable = [];
    readonly Dictionary<string, float> _progressScaleTable = [];
    readonly Dictionary<string, float> _priceScaleTable = [];

    /// For goods that are bought, and for loot. The game sets it by the city in which the player is, the other two by her newest one.
    public float SetItemScale(string typeName, float scale) => _scaleTable[typeName] = scale;

    /// For rewards, except those of far places, of mates and of the team chest, which grow like goods.
    public float SetProgressItemScale(string typeName, float scale) => _progressScaleTable[typeName] = scale;

    public float SetItemPriceScale(string typeName, float scale) => _priceScaleTable[typeName] = scale;

    public float GetItemFactoryScale(string typeName) => _scaleTable.GetValueOrDefault(typeName, 1);

    public float GetItemFactoryScale(IItemFactory itemFactory) => GetItemFactoryScale(itemFactory.TypeName);

    public float GetProgressItemFactoryScale(string typeName) => _progressScaleTable.GetValueOrDefault(typeName, 1);

    public float GetProgressItemFactoryScale(IItemFactory itemFactory) => GetProgressItemFactoryScale(itemFactory.TypeName);
}
