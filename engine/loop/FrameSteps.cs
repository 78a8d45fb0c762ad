namespace Engine;

/// What the parts of the engine above the loop do in each frame, in the order of the properties.
sealed class FrameSteps
{
    public Action? ReadInput { get; set; }
    public Action? SendInput { get; set; }
    public Action? Move { get; set; }
}
