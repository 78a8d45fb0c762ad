/*
 * Shows one try as a dot whose size and opacity follow `State` through a `StateChanger`, while
 * `WasLucky` is a separate flag that `DrawOver` paints on top.
 */
namespace Wendlow;

/// One try at a rarer box: still to come, the next one, or spent. A lucky one keeps an arrow on gold.
public sealed class UpgradeChanceItemView : Node2D
{
    public enum State
    {
        Default,
        Selected,
        Used,
    }

    readonly StateChanger<State> _stateChanger;
    readonly RoundedImage _dot = new() { Anchor = Anchor.Center, Size = new(36), CornerRadius = 18 };

    public UpgradeChanceItemView()
    {
        Size = new(60);
        Children = [_dot];
        // Each feature lists its values in the order of `State`, so a change to the enum must be
        // made in both lists.
        _stateChanger = new(
            new SetScaleStateSwitcher(_dot, Vector2.One, new(1.4f), new(0.7f)) { AnimationCurve = Ease.OutQuad },
            new SetColorStateSwitcher(_dot, SKColors.White.Fade(0.65f), SKColors.White, SKColors.White.Fade(0.25f)));
        _stateChanger.SetState(State.Default);
    }

    public State CurrentState => _stateChanger.CurrentState;
    public bool WasLucky { get; set => Paint(ref field, value); }

    public void SetState(State state) => _stateChanger.SetStateAnimated(state, this);

    protected override void DrawOver(SKCanvas canvas)
    {
        if (!WasLucky)
            return;
        // The disc is 60 wide and hides the dot, which is at most 36 * 1.4 = 50.4 wide.
        canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, Hues.Gold);
        canvas.Stroke(Hues.Ink, 8, Area.MidX - 12, Area.MidY + 6, Area.MidX, Area.MidY - 7);
        canvas.Stroke(Hues.Ink, 8, Area.MidX + 12, Area.MidY + 6, Area.MidX, Area.MidY - 7);
    }
}
