namespace Vistrel;

/// One entry in a log console: its kind as a colour, the beginning of its text, and buttons to read and to copy it.
public sealed class DevToolsLogBox : Hollow
{
    readonly Label _logMsgTxt = new() { Style = Fonts.Small.In(Hues.Ink), Wrap = true, Grow = 1 };
    readonly Dot _typeIcon = new() { Size = new(36) };
    readonly PushButton _viewLogButton = new("View", Hues.Info) { Size = new(140, 84) };
    readonly PushButton _copyLogButton = new("Copy", Hues.Paper) { Size = new(140, 84) };

    public DevToolsLogBox() => Add(new Row(Gaps.S) { Align = Align.Center, Children = [_typeIcon, _logMsgTxt, _viewLogButton, _copyLogButton] });

    public static void CopyToClipboard(string str) => Clipboard.Text = str;

    /// Called only once: a box is not used again for another entry.
    public void Set<TLogInfo>(string message, SKColor color, DevToolsLoggingUI<TLogInfo> loggingUI, TLogInfo logInfo)
    {
        _logMsgTxt.Text = message;
        _typeIcon.Color = color;
        _viewLogButton.Clicked += () => loggingUI.ShowLogDetails(logInfo);
        _copyLogButton.Clicked += () => CopyToClipboard($"{logInfo}");
    }

    sealed class Dot : Node2D
    {
        public SKColor Color { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.MidX, Hues.Ink);
            canvas.Disc(Area.MidX, Area.MidY, Area.MidX - 4, Color);
        }
    }
}
