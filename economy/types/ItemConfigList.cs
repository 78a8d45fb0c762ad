/*
 * Holds item types in a list that may have gaps, and answers every query from the entries present
 * at that moment.
 */
namespace Tallymar;

public class ItemConfigList : BaseItemConfigList
{
    /// Empty places are passed over.
    public List<ScriptableObjectItemConfig?> ItemConfigs { get; set; } = [];

    /// <summary>
    /// Filtered anew on each enumeration, so adding to the list while looping over a result throws.
    /// </summary>
    IEnumerable<ScriptableObjectItemConfig> Present => ItemConfigs.OfType<ScriptableObjectItemConfig>();

    public override IEnumerable<IItemFactory> GetItems() => Present;

    public override IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => Present;

    /// <summary>
    /// Of several with the same name the first wins.
    /// </summary>
    public ScriptableObjectItemConfig? GetItem(string? typeName) => Present.FirstOrDefault(config => config.TypeName == typeName);

    public bool ContainsItem(string? typeName) => GetItem(typeName) != null;

    /// The list must not be empty.
    public ScriptableObjectItemConfig RandomItem() => Game.Chance.Pick([.. Present]);

    public void AddItem(ScriptableObjectItemConfig item) => ItemConfigs.Add(item);
}
