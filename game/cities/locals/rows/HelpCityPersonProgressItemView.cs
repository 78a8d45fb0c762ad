namespace Wendlow;

/// One step of help under a local's face.
public sealed class HelpCityPersonProgressItemView : Node2D
{
    readonly Steps _pip = new();

    public HelpCityPersonProgressItemView()
    {
        Grow = 1;
        Height = 20;
        Add(_pip);
    }

    /// Of a step that is done. It shows with the next `Set`.
    public SKColor Tone { get; set; } = Hues.Go;

    /// `completed`: all of her steps are done.
    public void Set(bool filled, bool completed)
    {
        _pip.Done = filled || completed ? 1 : 0;
        _pip.Tone = completed ? Hues.Gold : Tone;
    }
}
