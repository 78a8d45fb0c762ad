namespace Bench.Measurements;

/// A number counts over the home screen, and nothing else changes but the countdowns on its buttons.
sealed class InterfaceOverBoard() : HomeMeasurement(1280, 720)
{
    readonly Label _count = new() { Style = Fonts.Title, Anchor = Anchor.Center };

    public override string Name => "interface over the board";

    protected override void Begin()
    {
        base.Begin();
        Scene.Current.Add(_count);
    }

    protected override void Before(int frame, GameLoop loop) => _count.Text = (1000 + frame).ToString();
}
