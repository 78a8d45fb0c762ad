/*
 * Builds a popup of ten rows, each with an icon, a label and a toggle, over the table, and changes
 * nothing afterwards, so that any work in a frame shows up.
 */
namespace Bench.Measurements;

/// A popup that nobody touches must cost nothing.
sealed class StillScreen : FrameMeasurement
{
    public override string Name => "still screen";

    protected override Node2D Build() => new Node2D
    {
        Children =
        [
            new Table(),
            new Popup("Settings") { Children = [.. Enumerable.Range(0, 10).Select(_ => new Row(Gaps.M) { Children = [new Image(Icons.Gift) { Size = new(80) },
                new Label { Text = "Sounds", Style = Fonts.Body, Grow = 1 }, new AnimatedToggle()] })] },
        ],
    };
}
