/*
 * Draws either a group's name on a coloured ground or a thin strip between two columns, depending
 * on which factory made it. Init binds a model and copies its name and colour into the view, so a
 * later change of the model shows only after another Init or SetColor.
 */
namespace Wendlow;

/// The name of a group over its column, or what stands between two columns.
public sealed class TierGroupHeaderItemView : Node2D, IItemView<TierGroupHeaderItemModel>, ITypedItemView<TierGroupHeaderItemModel>
{
    public const float SpacerWidth = Gaps.S;

    readonly Label _nameText = new() { Align = Align.Center, Margins = new(Gaps.S, 0) };
    readonly RoundedImage _backgroundImage = new();
    TierGroupHeaderItemModel? _item;

    TierGroupHeaderItemView()
    {
        GrowAcross = true;
        Children = [_backgroundImage, _nameText];
    }

    public string TypeName => _item?.TypeName ?? "";

    public static TierGroupHeaderItemView Header() => new() { Grow = 1, Width = 0 };

    public static TierGroupHeaderItemView Spacer() =>
        new() { Width = SpacerWidth, _backgroundImage = { Anchor = Anchor.FillAcross, Height = Gaps.S, CornerRadius = 0 } };

    /// <summary>
    /// Writes through to the bound model, so others that hold it see the new name too; before Init
    /// it does nothing.
    /// </summary>
    public void SetTypeName(string typeName) => _item?.SetTypeName(typeName);

    public TierGroupHeaderItemModel? GetItem() => _item;

    public void Init(TierGroupHeaderItemModel item)
    {
        _item = item;
        _nameText.Text = item.Name;
        if (item.HasBackgroundColor)
            SetColor(item.BackgroundColor);
    }

    public void SetColor(SKColor color)
    {
        _backgroundImage.Color = color;
        _nameText.Style = Fonts.Label.On(color);
    }
}
