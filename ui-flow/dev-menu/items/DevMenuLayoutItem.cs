namespace Vistrel;

/// A group of items: side by side, one below the other, in a grid, or folded away under a title.
public class DevMenuLayoutItem : DevMenuItem
{
    bool _isFoldout;

    public DevMenuLayoutItem(LayoutType layoutType, params DevMenuItem[] items) : this(layoutType, null, items.ToList())
    {
    }

    public DevMenuLayoutItem(LayoutType layoutType, string? title, params DevMenuItem[] items) : this(layoutType, title, items.ToList())
    {
    }

    /// Shares the list: what is added to it later belongs to the group.
    public DevMenuLayoutItem(LayoutType layoutType, string? title, List<DevMenuItem> items)
    {
        LayoutVariant = layoutType;
        Title = title;
        Items = items;
    }

    public enum LayoutType
    {
        Horizontal,
        Vertical,
        Grid,
        Foldout,
    }

    public List<DevMenuItem> Items { get; }
    public LayoutType LayoutVariant { get; set; }
    public string? Title { get; }

    public Func<ITypedObject, Func<Node>?>? GetPrefabFunc { get; set; }

    /// Whether the children can be seen. Only a foldout is ever closed, and it begins so.
    public bool IsFoldout
    {
        get => _isFoldout || LayoutVariant != LayoutType.Foldout;
        set => _isFoldout = value;
    }

    public override string TypeName => base.TypeName + LayoutVariant;

    public void SetPrefabFunc(Func<ITypedObject, Func<Node>?>? getPrefabFunc)
    {
        GetPrefabFunc = getPrefabFunc;
        foreach (var group in Items.OfType<DevMenuLayoutItem>())
            group.SetPrefabFunc(getPrefabFunc);
    }

    public override void SetGetTabData(Func<DevMenuTabData?>? getTabData)
    {
        base.SetGetTabData(getTabData);
        foreach (var item in Items)
            item.SetGetTabData(getTabData);
    }
}
