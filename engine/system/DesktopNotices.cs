using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security;
using Raylib_cs;

namespace Engine;

/// Puts a notice on the desktop, each system in its own way. Title and text are always data: no shell sees them.
static unsafe partial class DesktopNotices
{
    public static void Show(string title, string text)
    {
        if (!Window.IsOpen)
            return;
        if (OperatingSystem.IsWindows())
            ShowBalloon(title, text);
        else
            Process.Start(Command(title, text, OperatingSystem.IsMacOS()))?.Dispose();
    }

    /// The options end before the texts, so one that begins with a dash stays a text.
    internal static ProcessStartInfo Command(string title, string text, bool mac) => mac
        ? new("osascript", ["-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run", "--", title, text])
        : new("notify-send", ["--app-name", App.Name, "--icon", "applications-games", "--", title == "" ? App.Name : title, SecurityElement.Escape(text)]);

    /// When the player is back, and before the window closes. Windows keeps the icon of the last notice in its tray, also when the game has gone.
    public static void Clear()
    {
        if (OperatingSystem.IsWindows())
            Clear(Empty());
    }

    static Balloon Empty() => new() { Size = sizeof(Balloon), Window = (nint)Raylib.GetWindowHandle() };

    static void Clear(Balloon balloon)
    {
        const uint Delete = 2;
        _ = Shell_NotifyIconW(Delete, &balloon);
    }

    /// A balloon needs an icon in the tray. That of the last one makes way.
    static void ShowBalloon(string title, string text)
    {
        const uint Add = 0, WithIconAndBalloon = 0x12;
        const nint ProgramIcon = 32512;
        var balloon = Empty();
        Clear(balloon);
        balloon.Flags = WithIconAndBalloon;
        balloon.Icon = LoadIconW(NativeLibrary.GetMainProgramHandle(), ProgramIcon);
        Fill(new(balloon.Title, 64), title);
        Fill(new(balloon.Text, 256), text);
        _ = Shell_NotifyIconW(Add, &balloon);

        static void Fill(Span<char> field, string words) => words.AsSpan(0, Math.Min(words.Length, field.Length - 1)).CopyTo(field);
    }

    [LibraryImport("shell32.dll")]
    private static partial int Shell_NotifyIconW(uint message, void* data);

    [LibraryImport("user32.dll")]
    private static partial nint LoadIconW(nint module, nint name);

    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    struct Balloon
    {
        public int Size;
        public nint Window;
        public uint Id, Flags, Callback;
        public nint Icon;
        public fixed char Tip[128];
        public uint State, StateMask;
        public fixed char Text[256];
        public uint Version;
        public fixed char Title[64];
        public uint BalloonFlags;
        public Guid Item;
        public nint BalloonIcon;
    }
}
