namespace LiveOps;

/// Hands a text to whatever lets the player pass it on.
public static class ShareHandler
{
    static readonly PerRun<IShareChooser?> Own = new(() => null);

    /// Without one the text goes to the clipboard.
    public static IShareChooser? Chooser { get => Own.Value; set => Own.Value = value; }

    /// Returns as soon as the chooser is open.
    public static void ShareText(string title, string subject, string body)
    {
        if (Chooser is { } chooser)
            chooser.Open(title, subject, body);
        else
            Clipboard.Text = body;
    }
}

public interface IShareChooser
{
    void Open(string title, string subject, string body);
}
