/*
 * Fills the given wheel once, then loops until its token is cancelled: speed up, brake towards a
 * random item, pause.
 */
namespace Wendlow;

/// For developers: a wheel that spins and stops by itself, again and again.
public sealed class TestSpinWheel : Node2D
{
    const float Speed = 400, Spinning = 2, Braking = 2, Pause = 0.5f;

    readonly BaseItemSpinner _wheel;

    public TestSpinWheel(BaseItemSpinner wheel) => _wheel = Add(wheel);

    public IReadOnlyList<CurrencyItem> CurrencyItems { get; init; } = [];

    protected override void Start() => Run(async token =>
    {
        _wheel.Init([.. CurrencyItems]);
        while (true)
        {
            _wheel.SetTargetSpeed(Speed);
            await Game.Seconds(Spinning, token);
            // Not awaited; the wait below covers it. It lasts 2.5 seconds, so the next target
            // speed is set half a second after the braking should end.
            _wheel.SpinToPosition(Game.Chance.Int(CurrencyItems.Count), Braking).Forget();
            await Game.Seconds(Braking + Pause, token);
        }
    });
}
