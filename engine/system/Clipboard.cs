using Raylib_cs;

namespace Engine;

/// The text on the desktop's clipboard. Without a window (in tests) it is one of the game's own.
public static class Clipboard
{
    static readonly PerLoop<Own> Kept = new(() => new());

    public static string Text
    {
        get => Window.IsOpen ? Raylib.GetClipboardText_() ?? "" : Kept.Value.Text;
        set
        {
            Kept.Value.Text = value;
            if (Window.IsOpen)
                Raylib.SetClipboardText(value);
        }
    }

    sealed class Own
    {
        public string Text { get; set; } = "";
    }
}
