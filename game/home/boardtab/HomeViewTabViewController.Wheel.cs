namespace Wendlow;

partial class HomeViewTabViewController
{
    public FullscreenSpinWheelViewController SpinViewController { get; set; } = null!;

    bool HasSpinWheel => _economy.AmountOf(Home.Items.SpinWheelUnlock) > 0;

    /// Does nothing until the wheel is hers.
    public Task OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState state)
    {
        if (!HasSpinWheel)
            return Task.CompletedTask;
        SpinViewController.Init(state);
        return Stack.Push(SpinViewController);
    }
}
