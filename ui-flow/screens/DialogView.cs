namespace Vistrel;

/// Base of the views that lie on a card over the screen below, and open and close like one.
public abstract class DialogView : AnimationView
{
    /// Set it in the constructor, with all that lies on it.
    protected Popup Popup
    {
        get;
        init
        {
            field = value;
            Layer = Layers.Popups;
            Children = [value];
            ShowClip = value.Opening;
            HideClip = value.Closing;
        }
    } = null!;
}
