namespace Vistrel;

/// A part of a screen that has a height of its own, for lists and pages. In a wide window it is lower, and most lists on it have more columns.
/// There, NaN makes it as high as what lies on it.
public sealed class Pane(float height, float lowHeight) : Node2D
{
    public float LowHeight
    {
        set
        {
            lowHeight = value;
            FitWindow();
        }
    }

    protected override void FitWindow() => Height = Canvas.Wide ? lowHeight : height;
}
