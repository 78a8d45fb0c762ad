namespace Olvix;

/// Keeps one label a copy of another: text, size and colour.
public sealed class CopyTextListener : Node
{
    public Label? TextToCopy { get; set; }
    public Label? CurrentText { get; set; }

    protected override void LateUpdate()
    {
        if (!TextToCopy.IsAlive() || !CurrentText.IsAlive())
            return;
        if (CurrentText.Text != TextToCopy.Text)
            CurrentText.CopyText(TextToCopy);
        if (CurrentText.Style.Size != TextToCopy.Style.Size)
            CurrentText.Style = CurrentText.Style.At(TextToCopy.Style.Size);
        CurrentText.Color = TextToCopy.Color ?? TextToCopy.Style.Color;
    }
}
