namespace Wendlow;

static class Copying
{
    /// Puts the text on the clipboard, and says so at the button.
    public static void Copy(this Button button, string text)
    {
        Clipboard.Text = text;
        button.Explain(Terms.Get("IdCopied"), seconds: 1.5f);
    }
}
