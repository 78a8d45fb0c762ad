/*
 * Supplies the item and the row that the pool tests share; the row keeps its item and its tap
 * handlers, and Tap calls those handlers without any pointer input.
 */
namespace Tests.UiFlow.Lists;

public sealed record RowItem(int ID, string Text, string TypeName = "row") : IIdentifiableItem, ITypedObject
{
    public void SetID(int id) => throw new NotSupportedException();
}

/// The plainest row that a list can have.
public class RowView : Node, IItemView<RowItem>, ITypedItemView<RowItem>, IClickableItemView, IMultiButtonClickableItemView<string>
{
    RowItem? _item;
    Action<IClickableItemView>? _tapped;

    public string TypeName => _item?.TypeName ?? "";
    /// <summary>
    /// Counts registered handlers, not taps, so a view wired twice shows 2.
    /// </summary>
    public int Taps => _tapped?.GetInvocationList().Length ?? 0;

    public void Init(RowItem item) => _item = item;

    public RowItem? GetItem() => _item;

    public void RegisterCallback(Action<IClickableItemView> action) => _tapped += action;

    public void UnregisterCallback() => _tapped = null;

    /// <summary>
    /// Needs an item, so Init has to come first.
    /// </summary>
    public string GetClickedButtonType() => _item!.Text + "!";

    public void Tap() => _tapped?.Invoke(this);
}
