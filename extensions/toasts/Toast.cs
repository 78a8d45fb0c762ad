namespace Olvix;

/// A box whose arrow points at something on the screen. It lies over the screens, wherever it was added, and a tap beside it closes it.
public class Toast : AnimationView
{
    const float OpenSeconds = 0.2f, CloseSeconds = 0.12f;

    readonly ToastArrow _arrowUp = new(up: true), _arrowDown = new(up: false);
    readonly BoolStateChanger _upDownStateChanger;
    readonly OutsideTap _outsideTap = new();

    public Toast()
    {
        // The toast itself is a line through the point; the box and the arrow hang on it.
        Anchor = Anchor.Center;
        Size = new(Canvas.Width, 0);
        Free = true;
        Layer = Layers.Toasts;
        Active = false;
        Children = [ContentTransform, _arrowUp, _arrowDown];
        _upDownStateChanger = new(new SetEnabledStateSwitcher(_arrowUp, false, true), new SetEnabledStateSwitcher(_arrowDown, true, false));
        ShowClip = new Clip("Open", OpenSeconds)
            .Track(0, OpenSeconds, scale => Scale = new(scale), 0.5f, 1, Ease.OutBack)
            .Track(0, OpenSeconds / 2, alpha => Alpha = alpha, 0, 1);
        HideClip = new Clip("Close", CloseSeconds)
            .Track(0, CloseSeconds, scale => Scale = new(scale), 1, 0.8f)
            .Track(0, CloseSeconds, alpha => Alpha = alpha, 1, 0);
    }

    public Column ContentTransform { get; } = new ToastBox { Anchor = Anchor.Bottom };

    /// How near the arrow may come to the sides of the box.
    public float ArrowMargin { get; init; } = 30;

    public bool IsVisible => _outsideTap.IsOpen;

    /// `up` is where the arrow points: with it the box hangs below the point. Call it when the toast has its parent.
    public void InitPosition(float contentWidth, Vector3 fromPosition, bool up)
    {
        var point = new Vector2(fromPosition.X, fromPosition.Y) * Canvas.PerWorldUnit;
        var parent = Parent as Node2D;
        var place = parent == null ? point : FromMiddleOf(parent, point);
        var side = up ? 1 : 0;
        // It grows out of the arrow's tip.
        Pivot = new(0.5f + place.X / Canvas.Width, side);
        Offset = place;
        (up ? _arrowUp : _arrowDown).Offset = new(place.X, 0);
        ContentTransform.Anchor = up ? Anchor.Top : Anchor.Bottom;
        ContentTransform.Offset = new(BoxCentre(contentWidth, place.X, point.X - place.X), up ? -ToastArrow.Length : ToastArrow.Length);
        _upDownStateChanger.SetState(up);
    }

    public bool IsMouseOverRectTransform(Node2D rectTransform) => OutsideTap.IsPointerOver(rectTransform);

    public override Task Show(CancellationToken token)
    {
        var showing = base.Show(token);
        _outsideTap.Open(this, CloseBox);
        return showing;
    }

    protected override void FitWindow()
    {
        if (_outsideTap.Displaced)
            CloseBox().Forget();
    }

    protected override void Update()
    {
        if (_outsideTap.Missed(ContentTransform))
            CloseBox().Forget();
    }

    /// A screen that opens again, or a row that is used again, does not bring its old toast back.
    protected override void Disappeared()
    {
        _outsideTap.Close();
        Active = false;
    }

    Task CloseBox()
    {
        _outsideTap.Close();
        return Hide(default);
    }

    /// In the middle of the parent, as far as the window and the arrow allow.
    float BoxCentre(float width, float arrow, float parentCentre)
    {
        var room = (Canvas.PageWidth - width) / 2 - Gaps.XS;
        var inWindow = Calc.Clamp(parentCentre, -room, room) - parentCentre;
        var reach = width / 2 - ArrowMargin;
        return Calc.Clamp(inWindow, arrow - reach, arrow + reach);
    }

    static Vector2 FromMiddleOf(Node2D node, Vector2 canvasPoint)
    {
        node.LayoutNow();
        var inside = node.FromCanvas(canvasPoint);
        return new(inside.X - node.Area.MidX, node.Area.MidY - inside.Y);
    }
}
