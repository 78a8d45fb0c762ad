/*
 * Pairs the saved list with a lookup by type name that is built on the first Find. Changes that
 * could make the lookup wrong drop it, and the next Find builds it again from the list.
 */
namespace Tallymar;

/// A page of balances, in the order in which they began.
public class UserDataItemStorageData<TItem> where TItem : class, IEconomyItem
{
    /// <summary>
    /// Null means not built, or out of date.
    /// </summary>
    Dictionary<string, TItem>? _byType;

    public List<TItem> Items { get; set; } = [];

    public TItem? Find(string typeName) => (_byType ??= Index()).GetValueOrDefault(typeName);

    public void Add(TItem item)
    {
        Items.Add(item);
        // TryAdd keeps the earlier entry when a type occurs twice, just as Index does, so Find
        // gives the same answer before and after a rebuild.
        _byType?.TryAdd(item.TypeName, item);
    }

    public void Remove(TItem item)
    {
        Items.Remove(item);
        // A later entry of the same type may now be the first, so the lookup cannot simply lose
        // its key.
        _byType = null;
    }

    /// Takes the place of all of its type.
    public void Replace(TItem item)
    {
        for (var i = 0; i < Items.Count; i++)
            if (Items[i].TypeName == item.TypeName)
                Items[i] = item;
        _byType = null;
    }

    public void Rename(TItem item, string typeName)
    {
        item.SetTypeName(typeName);
        _byType = null;
    }

    Dictionary<string, TItem> Index()
    {
        var index = new Dictionary<string, TItem>(Items.Count);
        foreach (var item in Items)
            index.TryAdd(item.TypeName, item);
        return index;
    }
}
