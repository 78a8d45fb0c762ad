namespace Olvix;

public static class ToolTipExtensions
{
    /// Says at a button why it did nothing.
    public static void Explain(this Node2D button, string text, float rise = 0) => ToolTipManager.Instance.ShowTextToolTip(text, button, 2.5f, rise, 1.5f);
}
