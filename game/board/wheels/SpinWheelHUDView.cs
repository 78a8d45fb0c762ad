namespace Wendlow;

/// Whether the button that reminds her of the wheel is away, shown or at rest.
public enum SpinWheelHUDState
{
    HIDDEN,
    SHOWN,
    IDLE,
}

/// A button that comes now and then to remind her of the wheel, as long as there are films for it. What it does is up to its screen.
/// The home screen has `HUDButtonSpinWheel` instead, which stays.
public sealed class SpinWheelHUDView : Node2D
{
    /// Seconds.
    const float FirstWait = 2, Showing = 25, ShortestRest = 14, LongestRest = 15, NextLook = 5;

    readonly BoolStateChanger _activeStateChanger;
    Economy _economy = null!;
    UpgradeItemConfig _spinWheelUpgradeItemConfig = null!;

    public SpinWheelHUDView()
    {
        var film = new Image(Icons.Film) { DieCut = true, Solid = false, Anchor = Anchor.At(0.9f, 0.85f), Pivot = new(0.5f), Size = new(64) };
        var teaser = new Node2D { Scale = Vector2.Zero, Children = [HUDButton, film] };
        Size = new(Sizes.Tool);
        Children = [teaser];
        _activeStateChanger = new(new SetScaleStateSwitcher(teaser, Vector2.Zero, Vector2.One)
        {
            Durations = [0.2f, 0.3f],
            AnimationCurves = [Ease.InBack, Ease.OutBack],
        });
    }

    public ToolButton HUDButton { get; } = new(Icons.Wheel, Hues.Info);

    /// Its balance is the films that are left.
    public required IItemFactory SpinWheelAdAmount { get; init; }

    public void Init(Economy economy, UpgradeItemConfig spinWheelUpgradeItemConfig)
    {
        _economy = economy;
        _spinWheelUpgradeItemConfig = spinWheelUpgradeItemConfig;
        _activeStateChanger.SetState(false, force: true);
    }

    /// Goes on until the token ends, and then ends quietly.
    public async Task ShowSpinWheel(CancellationToken token)
    {
        await Game.Seconds(FirstWait, token).Quiet();
        while (!token.IsCancellationRequested)
        {
            await Game.NextFrame(token).Quiet();
            if (_economy.AmountOf(_spinWheelUpgradeItemConfig) < 1 || _economy.AmountOf(SpinWheelAdAmount) < 1)
            {
                await Game.Seconds(NextLook, token).Quiet();
                continue;
            }
            _activeStateChanger.SetStateAnimated(true, this);
            await Game.Seconds(Showing, token).Quiet();
            HideHUDButton();
            await Game.Seconds(Game.Chance.Float(ShortestRest, LongestRest), token).Quiet();
        }
    }

    public void HideHUDButton() => _activeStateChanger.SetStateAnimated(false, this);
}
