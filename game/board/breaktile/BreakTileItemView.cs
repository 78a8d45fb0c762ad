namespace Wendlow;

/// One tile of the digging game. A small mark shows where she can still dig.
public sealed class BreakTileItemView : Node2D, IClickableItemView
{
    readonly BoolStateChanger _brokenStateChanger;
    Action<IClickableItemView>? _onClicked;

    public BreakTileItemView()
    {
        var mark = new Sketch((canvas, area) => canvas.Cross(area.MidX, area.MidY, area.MidX, Hues.Gold.Deep(0.85f), Gaps.XS))
        {
            Anchor = Anchor.Center,
            Size = new(Gaps.M),
        };
        Solid = true;
        Children = [mark];
        _brokenStateChanger = new(new SetScaleStateSwitcher(mark, Vector2.One, Vector2.Zero) { AnimationCurve = Ease.OutQuad });
    }

    public new int Index { get; private set; }
    public bool IsBroken { get; private set; }

    public void Init(int index, bool broken)
    {
        Index = index;
        IsBroken = broken;
        _brokenStateChanger.SetState(broken);
    }

    public void SetBroken(bool broken)
    {
        IsBroken = broken;
        _brokenStateChanger.SetStateAnimated(broken, this);
        PlayAudioTriggerEffect.Click.Trigger();
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClicked += action;

    public void UnregisterCallback() => _onClicked = null;

    protected override void PointerDown(PointerEvent e)
    {
        e.Take();
        Guard.CallAll(_onClicked, this);
    }
}
