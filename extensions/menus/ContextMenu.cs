namespace Olvix;

/// A few buttons that open where the player tapped, towards the middle of the window. A tap beside them closes them.
/// Its screen waits for a tap on `Buttons` and acts on that row's item.
public sealed class ContextMenu : DOTweenViewPopupAnimation
{
    const float PanelWidth = 460;

    readonly Card _panel = new() { Anchor = Anchor.Center, Width = PanelWidth, Tone = Hues.Night, Solid = true };
    readonly OutsideTap _outsideTap = new();

    public ContextMenu()
    {
        // The menu itself is only the point; the panel hangs on it by a corner.
        Anchor = Anchor.Center;
        Size = Vector2.Zero;
        Free = true;
        Layer = Layers.Toasts;
        Active = false;
        Children = [_panel];
        ContentTransform = _panel;
        CanvasGroup = _panel;
        Buttons = new(_panel, () => new());
    }

    public ClickableItemViewPool<ContextMenuItemView> Buttons { get; }
    public bool IsVisible => _outsideTap.IsOpen;

    /// `pos` is in pixels of the window, like a button's `LastInputPosition`. Without it the menu lies in the middle.
    public void Init(IEnumerable<ContextMenuItem> buttons, Vector2? pos = null)
    {
        if (IsVisible)
            Active = false;
        var point = pos is { } pixels ? Canvas.FromScreen(pixels) : Vector2.Zero;
        _panel.Pivot = pos == null ? new(0.5f) : new(point.X < 0 ? 0 : 1, point.Y < 0 ? 0 : 1);
        LayoutNow();
        WorldPosition = new(point / Canvas.PerWorldUnit, 0);
        Buttons.SetForEach(buttons, (item, row) => row.Init(item));
    }

    public override Task Show(CancellationToken token)
    {
        _panel.Touchable = true;
        var showing = base.Show(token);
        _outsideTap.Open(this, Hide);
        return showing;
    }

    public Task Hide() => Hide(default);

    public override Task Hide(CancellationToken token)
    {
        _outsideTap.Close();
        // A double click must not choose twice.
        _panel.Touchable = false;
        return base.Hide(token);
    }

    /// For a screen that opens: no menu of last time is left.
    public void Reset()
    {
        Active = false;
        _panel.Scale = Vector2.Zero;
    }

    public bool IsMouseOverRectTransform(Node2D rectTransform) => OutsideTap.IsPointerOver(rectTransform);

    protected override void FitWindow()
    {
        if (_outsideTap.Displaced)
            Hide().Forget();
    }

    protected override void Update()
    {
        if (!_outsideTap.Missed(_panel))
            return;
        // The tap may also have met a button whose work is not easily undone.
        Pointer.NoClick();
        Hide().Forget();
    }

    protected override void Disappeared()
    {
        base.Disappeared();
        _outsideTap.Close();
        Active = false;
    }
}
