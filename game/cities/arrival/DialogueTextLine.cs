namespace Wendlow;

/// One line of what a guide says: plain speech, or a fact on a note.
public sealed class DialogueTextLine : Node2D
{
    public DialogueTextLine()
    {
        var note = new RoundedImage { Color = Hues.Gold.Pale(0.7f), Free = true };
        var bulb = new Image(Picture.Shipped("light-bulb")) { Solid = false, Size = new(Sizes.InlineIcon) };
        Children = [note, new Row(Gaps.S) { Padding = new(Gaps.S, Gaps.XS), Children = [bulb, Text] }];
        IsFactNote = new(new SetEnabledStateSwitcher(note, false, true), new SetEnabledStateSwitcher(bulb, false, true));
        IsFactNote.SetState(false);
    }

    public Label Text { get; } = new() { Style = Fonts.Body, Wrap = true, Grow = 1 };
    public BoolStateChanger IsFactNote { get; }
}
