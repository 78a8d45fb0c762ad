namespace Olvix;

public sealed class ContextMenuItem
{
    /// The screen's own number for it.
    public int Id { get; set; }
    public ButtonTemplate.ButtonColor Color { get; set; }

    /// Off: it is not shown.
    public bool Enabled { get; set; }

    /// Already translated.
    public string Text { get; set; } = "";
}
