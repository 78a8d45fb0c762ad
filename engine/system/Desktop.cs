using System.Diagnostics;

namespace Engine;

/// What the game asks of the other programs on this computer.
public static class Desktop
{
    static readonly PerLoop<Shelf> Own = new(() => new());

    /// Whoever shows addresses: the system's browser or mail program, unless a test wants to see them.
    public static Action<Uri> Opener { get => Own.Value.Opener; set => Own.Value.Opener = value; }

    /// Hears of an address that nothing on this computer opens.
    public static Action<Uri> Unopened { get => Own.Value.Unopened; set => Own.Value.Unopened = value; }

    /// Whoever shows notices, by title and text: the system, unless a test wants to see them.
    public static Action<string, string> Notifier { get => Own.Value.Notifier; set => Own.Value.Notifier = value; }

    /// A few words for a player who is looking at something else.
    public static void Notify(string title, string text)
    {
        try
        {
            Notifier(title, text);
        }
        catch (System.ComponentModel.Win32Exception e)
        {
            Log.Warning($"No program shows notices here: {e.Message}");
        }
    }

    /// Opens web and mail addresses only: they come from news and settings, and must never start a program. False when nothing was opened.
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning($"\"{address}\" is no address that the game opens.");
            return false;
        }
        try
        {
            Opener(uri);
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning($"No program opens {uri.Scheme} addresses here: {e.Message}");
            Unopened(uri);
            return false;
        }
    }

    static void StartBrowser(Uri uri) => Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();

    sealed class Shelf
    {
        public Action<Uri> Opener { get; set; } = StartBrowser;
        public Action<Uri> Unopened { get; set; } = _ => { };
        public Action<string, string> Notifier { get; set; } = DesktopNotices.Show;
    }
}
