namespace Wendlow;

/// The few words that rise from a control of the profile's screens.
static class Remarks
{
    public static void Say(this Node2D control, string term) =>
        ToolTipManager.Instance.ShowTextToolTip(Terms.Get(term), control, duration: 1.5f, yPos: 100, scale: 1.5f);

    /// A whole sentence, so it is smaller and stays longer.
    public static void SaySentence(this Node2D control, string term) =>
        ToolTipManager.Instance.ShowTextToolTip(Terms.Get(term), control, duration: 3, yPos: 100, scale: 1);

    public static void Copy(this Button button, string text)
    {
        Clipboard.Text = text;
        button.Say("IdCopied");
    }
}
