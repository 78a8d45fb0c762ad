namespace Gallery.Samples;

/// Does something when it stands in the window with all its children.
sealed class OnShown(Action act) : Node2D
{
    protected override void Start()
    {
        LayoutNow();
        act();
    }
}
