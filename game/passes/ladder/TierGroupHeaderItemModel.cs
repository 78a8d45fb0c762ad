namespace Wendlow;

/// One piece of the strip over the columns of a grouped pass: the name of a group, or the gap to the next.
public sealed class TierGroupHeaderItemModel : ITypedItem
{
    public string TypeName { get; private set; } = "";

    /// Translated already.
    public string Name { get; private set; } = "";

    public SKColor BackgroundColor { get; private set; } = SKColors.White;
    public bool HasBackgroundColor { get; private set; }

    public void Init(string typeName, string name, SKColor? backgroundColor = null)
    {
        TypeName = typeName;
        Name = name;
        if (backgroundColor is { } color)
            SetBackgroundColor(color);
        else
            ClearBackgroundColor();
    }

    public void SetTypeName(string typeName) => TypeName = typeName;

    public void SetName(string name) => Name = name;

    public void SetBackgroundColor(SKColor color)
    {
        BackgroundColor = color;
        HasBackgroundColor = true;
    }

    public void ClearBackgroundColor() => HasBackgroundColor = false;
}
