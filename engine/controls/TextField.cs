namespace Engine;

/// A line or a few into which the player types. The text stands in a label that the look provides.
public partial class TextField : Node2D
{
    static readonly PerRun<FocusHolder> Focused = new(() => new());

    readonly Node2D _window;
    readonly Label _label;
    string _text = "";

    public TextField(Label label)
    {
        Solid = true;
        Mask = true;
        _label = label;
        // What slides out of sight ends before the rim.
        _window = Add(new Node2D { Mask = true, Margins = label.Margins, Children = [label] });
        label.Margins = default;
    }

    /// The player has typed; code that sets `Text` does not raise it.
    public event Action<string>? Changed;

    /// Enter was struck, where it begins no new line.
    public event Action<string>? Submitted;

    /// What the player types has no more room.
    public event Action? Full;

    /// The field no longer gets the keys, or was hidden while it had them.
    public event Action<string>? Left;

    public bool Enabled { get; set; } = true;

    public bool ReadOnly { get; set; }

    public int MaxLength { get; set; } = int.MaxValue;

    /// Makes of any text one that the field may hold. The caret stays behind what is left of the letters before it.
    public Func<string, string> Filter { get; set; } = text => text;

    /// Enter begins a new line.
    public bool Lines { get; set; }

    public Node2D? Hint
    {
        get;
        set
        {
            field?.Remove();
            field = value;
            if (value != null)
                Add(value);
            ShowText();
        }
    }

    public string Text
    {
        get => _text;
        set
        {
            _text = Cut(Filter(value), MaxLength);
            MoveCaret(_text.Length);
            ShowText();
        }
    }

    public bool HasFocus => Focused.Value.Field == this;

    public static bool AnyHasFocus => Focused.Value.Field != null;

    /// Escape leaves the field before any screen hears it.
    internal static void TakeBackKey()
    {
        if (!Keys.Back || Focused.Value.Field is not { } field)
            return;
        Keys.TakeBack();
        field.Leave();
    }

    public void Focus()
    {
        if (HasFocus || !Enabled || !Shown)
            return;
        Focused.Value.Field?.Leave();
        Focused.Value.Field = this;
        MoveCaret(_text.Length);
    }

    public void Leave()
    {
        if (!HasFocus)
            return;
        Focused.Value.Field = null;
        Relayout();
        Guard.CallAll(Left, _text);
    }

    protected override void Disappeared() => Leave();

    protected internal override void PointerDown(PointerEvent e)
    {
        e.Take();
        Focus();
        MoveCaret(IndexAt(e.At), Keys.Shifting);
    }

    protected override void Update()
    {
        if (!HasFocus)
            return;
        if (Pointer.WentDown && !Contains(Canvas.FromScreen(Pointer.Position)))
        {
            Leave();
            return;
        }
        foreach (var stroke in Keys.Strokes)
            if (!HasFocus)
                return;
            else if (stroke.Text != "")
                Insert(stroke.Text);
            else
                Follow(stroke);
    }

    void Follow(Stroke stroke)
    {
        var collapses = SelectedText != "" && !stroke.Shifting;
        switch (stroke.Key)
        {
            case Key.Backspace:
                EraseSelectionOr(_caret - LengthBefore(_caret), _caret);
                break;
            case Key.Delete:
                EraseSelectionOr(_caret, _caret + LengthAfter(_caret));
                break;
            case Key.Left:
                MoveCaret(collapses ? Selection.From : _caret - LengthBefore(_caret), stroke.Shifting);
                break;
            case Key.Right:
                MoveCaret(collapses ? Selection.To : _caret + LengthAfter(_caret), stroke.Shifting);
                break;
            case Key.Home:
                MoveCaret(0, stroke.Shifting);
                break;
            case Key.End:
                MoveCaret(_text.Length, stroke.Shifting);
                break;
            case Key.Enter:
                Enter();
                break;
            default:
                if (stroke.Commanding)
                    Obey(stroke.Key);
                break;
        }
    }

    void Enter()
    {
        if (Lines)
        {
            Insert("\n");
            return;
        }
        Guard.CallAll(Submitted, _text);
        Leave();
    }

    void Insert(string typed)
    {
        var clean = Filter(string.Concat(typed.Where(c => !char.IsControl(c) || c == '\n' && Lines)));
        var (from, to) = Selection;
        var rest = _text.Remove(from, to - from);
        if (clean.Length > MaxLength - rest.Length)
            Guard.CallAll(Full);
        clean = Cut(clean, MaxLength - rest.Length);
        Type(rest.Insert(from, clean), from + clean.Length);
    }

    void EraseSelectionOr(int from, int to)
    {
        if (SelectedText != "")
            (from, to) = Selection;
        Type(_text.Remove(from, to - from), from);
    }

    void Type(string text, int caret)
    {
        if (ReadOnly)
            return;
        var before = Filter(text[..caret]);
        text = Filter(text);
        MoveCaret(Math.Min(before.Length, text.Length));
        if (text == _text)
            return;
        _text = text;
        ShowText();
        Guard.CallAll(Changed, _text);
    }

    void ShowText()
    {
        _label.Text = _text;
        if (Hint != null)
            Hint.Active = _text == "";
        Redraw();
    }

    // A letter with its accents, or a pictograph of several signs, goes as one.
    int LengthAfter(int at) => at >= _text.Length ? 0 : System.Globalization.StringInfo.GetNextTextElementLength(_text, at);

    int LengthBefore(int at)
    {
        var last = 0;
        for (var i = 0; i < at; i += LengthAfter(i))
            last = i;
        return at - last;
    }

    static string Cut(string text, int most)
    {
        if (text.Length <= most)
            return text;
        var end = 0;
        while (end < text.Length && end + System.Globalization.StringInfo.GetNextTextElementLength(text, end) <= most)
            end += System.Globalization.StringInfo.GetNextTextElementLength(text, end);
        return text[..end];
    }

    sealed class FocusHolder
    {
        public TextField? Field { get; set; }
    }
}
