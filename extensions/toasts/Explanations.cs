namespace Olvix;

public static class Explanations
{
    /// Says at a button why it did nothing, or that it has done its work. A long sentence fits better with a `scale` of 1.
    /// With a negative `rise` the words stand below it, and sink.
    /// However often she presses, the same words stand there once.
    public static void Explain(this Node2D button, string text, float rise = 100, float scale = 1.5f, float seconds = 2.5f)
    {
        if (!button.Children.OfType<Label>().Any(it => it.Layer == Layers.Toasts && it.Text == text))
            ToolTipManager.Instance.ShowTextToolTip(text, button, seconds, rise, scale);
    }
}
