using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// The last word of a program that has no window to say it in.
public static partial class Alert
{
    /// To the log, to the terminal, and onto the desktop if there may be no terminal.
    public static void Show(string text, Exception? cause = null)
    {
        const uint ErrorSign = 0x10;
        Log.Error(text, cause);
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows())
            MessageBoxW(0, text, App.Name, ErrorSign);
        else if (OperatingSystem.IsMacOS())
            // The text is an argument of the script, never a part of it.
            Process.Start("osascript", ["-e", "on run argv", "-e", "display alert (item 1 of argv) message (item 2 of argv)", "-e", "end run",
                App.Name, text]).WaitForExit();
        else if (Console.IsErrorRedirected)
            Notify(text);
    }

    /// Whoever starts a program on Linux by its icon sees no terminal.
    static void Notify(string text)
    {
        try
        {
            Process.Start(DesktopNotices.Command(App.Name, text, mac: false))?.Dispose();
        }
        catch (Win32Exception)
        {
            // This desktop shows no notices.
        }
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
