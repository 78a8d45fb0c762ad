namespace Wendlow;

/// A button that names what is chosen, with the choices folded away below it. Its screen opens and closes it.
public sealed class Dropdown : Node2D
{
    const float Seconds = 0.15f, EntryHeight = 92;

    readonly Image _icon = new() { Size = new(52), Fit = Fit.Inside, Solid = false };
    readonly IReadOnlyList<DropdownEntry> _entries;

    public Dropdown(params IReadOnlyList<DropdownEntry> entries)
    {
        _entries = entries;
        var arrow = new Arrow { Size = new(32) };
        var face = new Row(Gaps.XS) { Anchor = Anchor.Fill, Padding = new(Gaps.S, 0), Children = [_icon, Caption, arrow] };
        var choices = new Card(Gaps.XS)
        {
            Anchor = Anchor.FillTop,
            Offset = new(0, -Sizes.SmallButton - Gaps.XS),
            Padding = new(Gaps.XS, Gaps.XS, Gaps.XS, Gaps.S),
            Tone = Hues.Night,
            Solid = true,
            Children = entries,
        };
        Button = new PaperButton(face) { Anchor = Anchor.FillTop, Height = Sizes.SmallButton };
        foreach (var entry in entries)
            entry.Height = EntryHeight;
        Children = [choices, Button];
        Open = new(
            new SetEnabledStateSwitcher(choices, false, true) { Duration = Seconds },
            new SetCanvasGroupAlphaStateSwitcher(choices, 0, 1) { Duration = Seconds },
            new SetScaleStateSwitcher(choices, new(1, 0.6f), Vector2.One) { Duration = Seconds, AnimationCurve = Ease.OutQuad },
            new SetZRotationStateSwitcher(arrow, 0, 180) { Duration = Seconds, AnimationCurve = Ease.OutQuad });
        Open.SetState(false);
    }

    public Button Button { get; }
    public Label Caption { get; } = new() { Grow = 1, Style = Fonts.Label.At(36) };
    public BoolStateChanger Open { get; }

    /// For a state changer: the entry that is chosen in each of its states.
    public IStateSwitcherFeature Choice(params IReadOnlyList<DropdownEntry> byState) => new InstantStateSwitcher<DropdownEntry>(Choose, byState);

    void Choose(DropdownEntry chosen)
    {
        _icon.Picture = chosen.Icon.Picture;
        Caption.Text = chosen.Caption.Text;
        foreach (var entry in _entries)
            entry.Tone = entry == chosen ? Hues.Gold : Hues.Paper;
    }

    sealed class Arrow : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Stroke(Hues.Quiet, 7, Area.MidX - 10, Area.MidY - 5, Area.MidX, Area.MidY + 5);
            canvas.Stroke(Hues.Quiet, 7, Area.MidX, Area.MidY + 5, Area.MidX + 10, Area.MidY - 5);
        }
    }
}
