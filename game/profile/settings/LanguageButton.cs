/*
 * Shows one language as a row of flag and name, with a mark in the corner if it is selected.
 * `Init` fills it in.
 */
namespace Wendlow;

/// A language by its flag and its own name.
public sealed class LanguageButton : PaperButton
{
    readonly Image _flag;
    readonly Label _name;

    public LanguageButton() : this(new() { Solid = false, Size = new(60) }, new() { Style = Fonts.Body, Grow = 1 })
    {
    }

    /// <summary>
    /// Takes the parts as parameters, because the base constructor needs them in its row before the
    /// fields can be set.
    /// </summary>
    LanguageButton(Image flag, Label name) : base(new Row(Gaps.S) { Padding = new(Gaps.S, 0), Children = [flag, name] })
    {
        _flag = flag;
        _name = name;
        Tone = Hues.Sand;
        Height = 100;
        Add(SelectedMark);
    }

    public CheckMark SelectedMark { get; } = new() { Name = "Selected", Size = new(48), Anchor = Anchor.TopRight, Offset = new(8) };

    public void Init(string name, Picture? flag, bool selected)
    {
        _name.Text = name;
        _flag.Picture = flag;
        SelectedMark.Active = selected;
    }
}
