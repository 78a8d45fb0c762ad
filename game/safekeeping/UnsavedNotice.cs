namespace Wendlow;

/// Says that saving fails, and why. The game goes on beneath it.
public sealed class UnsavedNotice : Node2D
{
    readonly Label _cause = new() { Style = Fonts.Body.In(Hues.Paper) };

    public UnsavedNotice()
    {
        Layer = Layers.Toasts;
        Anchor = Anchor.Top;
        Offset = new(0, -170);
        Height = 136;
        var title = new Label { Text = Terms.Get("Unsaved/Notice"), Style = Fonts.Label.In(Hues.Paper) };
        var sign = new Image(Picture.Shipped("warning")) { DieCut = true, Solid = false, Size = new(84) };
        Children = [new Row(Gaps.M) { Padding = new(28, 0, 40, 0), Children = [sign, new Column(0) { Children = [title, _cause] }] }];
    }

    protected override bool Snug => true;

    public void Init(Trouble trouble) => _cause.Text = trouble.Cause;

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Alert, Radii.Card, 0).Draw(canvas, Area);
}
