using static Wendlow.FullscreenSpinWheelItem;

namespace Wendlow;

partial class HomeViewTabViewController
{
    public FullscreenSpinWheelViewController SpinViewController { get; set; } = null!;

    bool HasSpinWheel => _economy.AmountOf(Home.Items.SpinWheelUnlock) > 0;

    /// Does nothing until the wheel is hers. A free spin that she has not taken comes before one for a film.
    public Task OpenSpinWheel(SpinItemState state)
    {
        if (!HasSpinWheel)
            return Task.CompletedTask;
        WendlowUserDataManager.FreeSpinWaits |= state == SpinItemState.FREE;
        SpinViewController.Init(WendlowUserDataManager.FreeSpinWaits ? SpinItemState.FREE : state);
        return Stack.Push(SpinViewController);
    }
}
