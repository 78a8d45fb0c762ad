namespace Vistrel;

/// Base of the rows of the developer menu. A row binds items of its own kind, and only keeps the others.
public class DevMenuContentItemView : Node2D, ITypedObject, IItemView<DevMenuItem>, ITypedItemView<DevMenuItem>, IViewportItemView<DevMenuItem>
{
    protected const float ControlHeight = 84;

    public string TypeName => Item?.TypeName ?? "";

    protected DevMenuItem? Item { get; private set; }

    /// A row that is only asked for its height stands in no list yet.
    protected float RowWidth => Area.Width > 0 ? Area.Width : Sizes.Popup;

    public DevMenuItem? GetItem() => Item;

    public virtual void Init(DevMenuItem item) => Item = item;

    /// Rows look the same wherever they stand in their list.
    public virtual void Init(int index) { }

    public virtual void Refresh()
    {
        if (Item is not { } item || !item.IsDirty())
            return;
        Init(item);
        item.SetDirty(false);
    }

    public virtual float GetHeight(DevMenuItem item, int index) => Measure(RowWidth).Y;
}
