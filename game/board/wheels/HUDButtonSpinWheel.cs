namespace Wendlow;

/// Leads to the great wheel, for a free spin or one that a film pays.
public sealed class HUDButtonSpinWheel : HUDButton
{
    public HUDButtonSpinWheel() : base(Icons.Wheel, Hues.Paper, null) => Height = Sizes.Tool;

    /// What is hidden until the wheel is hers.
    public Node SpinWheel => this;

    /// Films are an offer, and nothing that waits for her.
    public override void UpdateNotification() => NotificationItem.SetNotification("!", WendlowUserDataManager.FreeSpinWaits);
}
