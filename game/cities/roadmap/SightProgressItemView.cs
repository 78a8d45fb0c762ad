namespace Wendlow;

/// A landmark with its picture and its name, and how far the player has come there. Only the gallery shows it.
public sealed class SightProgressItemView : CappedEconomyItemView
{
    readonly Label _title = new() { Style = Fonts.Label, Grow = 1 };
    readonly Image _photo = new() { Solid = false, DieCut = true, Size = new(140) };

    public SightProgressItemView(ItemVisualsHandle visuals)
    {
        VisualsHandle = visuals;
        AmountText = new() { Style = Fonts.Number.In(Hues.Quiet) };
        Add(new Card { Children = [new Row(Gaps.M) { Children = [_photo, _title, AmountText] }] });
    }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _photo.Picture = VisualConfig?.Icon;
        _title.Text = VisualConfig?.GetName(item.Amount) ?? "";
    }
}
