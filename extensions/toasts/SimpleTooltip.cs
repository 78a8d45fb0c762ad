namespace Olvix;

/// An explanation with a fixed place on its screen: place the tooltip, and the box fills it. A tap beside the box closes it.
public sealed class SimpleTooltip : Node2D
{
    readonly Label _text = new() { Style = ToastBox.TextStyle, Wrap = true, Align = Align.Center };
    readonly OutsideTap _outsideTap = new();

    public SimpleTooltip(string text = "")
    {
        Layer = Layers.Toasts;
        ContentTransform = Add(new ToastBox { Active = false, Children = [_text] });
        Text = text;
    }

    public ToastBox ContentTransform { get; }

    /// May hold tags.
    public string Text { get => _text.Markup; set => _text.Markup = value; }

    public Task Show()
    {
        ContentTransform.Active = true;
        _outsideTap.Open(this, () =>
        {
            Hide();
            return Task.CompletedTask;
        });
        return Task.CompletedTask;
    }

    public void Hide(CancellationToken token = default)
    {
        _outsideTap.Close();
        ContentTransform.Active = false;
    }

    public bool IsMouseOverRectTransform(Node2D rectTransform) => OutsideTap.IsPointerOver(rectTransform);

    protected override void Update()
    {
        if (_outsideTap.Missed(ContentTransform))
            Hide();
    }

    protected override void Disappeared() => Hide();
}
