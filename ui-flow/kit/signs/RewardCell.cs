/*
 * Shows one item with its amount in layers: `Draw` paints the ground, the child image and label
 * carry the content, and `DrawOver` adds the check mark. `Resized` derives the icon size, label
 * height and font from the area, so all of them follow the cell's size. The properties either pass
 * through to the children or hand their field to `Paint`.
 */
namespace Vistrel;

/// An item and its amount. The colour tells its rarity; what was taken keeps its place and carries a check mark.
public sealed class RewardCell : Node2D
{
    readonly Image _icon;
    readonly Label _amount;
    SKColor? _rarity;
    bool _taken;

    public RewardCell()
    {
        Size = new(160, 190);
        Children =
        [
            _icon = new Image { DieCut = true, Solid = false, Anchor = Anchor.Top },
            _amount = new Label { Align = Align.Center, Anchor = Anchor.FillBottom, Margins = new(10, 0), Offset = new(0, 8) },
        ];
    }

    public Image IconImage => _icon;
    public Label AmountText => _amount;

    public Picture? Icon { get => _icon.Picture; set => _icon.Picture = value; }
    public string Amount { get => _amount.Text; set => _amount.Text = value; }
    public SKColor? Rarity { get => _rarity; set => Paint(ref _rarity, value); }

    /// Without a ground, for a cell that lies on another.
    public bool Bare { get; set => Paint(ref field, value); }

    public bool Taken
    {
        get => _taken;
        set
        {
            Paint(ref _taken, value);
            // Overwrites any alpha set through `IconImage` or `AmountText`, and goes back to full
            // 1 when the cell is no longer taken.
            _icon.Alpha = _amount.Alpha = value ? 0.45f : 1;
        }
    }

    protected override void Resized()
    {
        // At 160 by 190 the label gets 45.6, and the icon the smaller of 118.4 and 167.2 - 45.6 =
        // 121.6, so the width decides.
        var label = Math.Max(36, Area.Height * 0.24f);
        var size = Math.Min(Area.Width * 0.74f, Area.Height * 0.88f - label);
        _icon.Size = new(size);
        _icon.Offset = new(0, -Area.Height * 0.07f);
        _amount.Height = label;
        // The lower bound only just matters: the smallest label, 36, gives 30.96. The upper one
        // takes hold from a height of about 214.
        _amount.Style = Fonts.Number.At(Math.Clamp(label * 0.86f, 31, 44));
    }

    protected override void Draw(SKCanvas canvas)
    {
        // Skips only the ground; a bare cell that is taken still gets its check mark.
        if (Bare)
            return;
        // Being taken wins over rarity, so `tone` is used only for an untaken cell with a colour.
        if (_taken || _rarity is not { } tone)
        {
            Surface.Hollow(Hues.Sand, Radii.Cell).Draw(canvas, Area);
            return;
        }
        canvas.Box(Area, Radii.Cell, tone.Pale(0.62f));
        canvas.Rim(Area, Radii.Cell, tone, 5);
    }

    protected override void DrawOver(SKCanvas canvas)
    {
        if (_taken)
            canvas.Check(Area.MidX, Area.MidY, Area.Width * 0.42f);
    }
}
