namespace Wendlow;

/// What a group of the shop's offers is called: the key of a text.
public sealed class ShopGroupData(string groupName) : ITypedItem
{
    public string GroupName { get; private set; } = groupName;

    public string TypeName => GroupName;

    public void SetTypeName(string typeName) => GroupName = typeName;
}

/// A heading, and room for a carousel below it.
public sealed class ShopGroupItemView : Column, IItemView<ShopGroupData>, ITypedItemView<ShopGroupData>
{
    ShopGroupData? _item;

    public ShopGroupItemView() : base(Gaps.XS) => Children = [new Row { Padding = new(Gaps.S, 0), Children = [HeaderText] }, Container];

    public Label HeaderText { get; } = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
    public Node2D Container { get; } = new();

    public string TypeName => _item?.GroupName ?? "";

    public ShopGroupData? GetItem() => _item;

    public void Init(ShopGroupData item)
    {
        _item = item;
        HeaderText.Text = Terms.OrText(item.GroupName);
    }
}
