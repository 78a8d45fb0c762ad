namespace Wendlow;

/// A new day that begins while the game is open.
partial class HomeViewController
{
    DateTime _today = DeviceClock.Local.Date;

    FlowAction Midnight(FlowStack stack) => new(end => Game.Until(() => _today != DeviceClock.Local.Date, end), () =>
    {
        _today = DeviceClock.Local.Date;
        ForceRefreshDaily();
        return AutoPopupManager.Instance.RecheckStreakFreezes(stack, Token);
    });
}
