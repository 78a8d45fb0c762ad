namespace Wendlow;

/// Opens the passport, and counts what waits in it.
public sealed class PassportButton : VistrelButton
{
    readonly NotificationItem _badge = new() { Anchor = Anchor.At(0.92f, 0.92f), Pivot = new(0.5f) };

    public PassportButton()
    {
        Size = new(Sizes.Tool);
        Children = [new Image(Picture.Shipped("passport-control")) { DieCut = true, Solid = false }, _badge];
    }

    public void UpdateNotification(int amount) => _badge.SetNotification(amount.ToString(), amount > 0);

    protected override void Appeared()
    {
        base.Appeared();
        UpdateNotification(0);
    }
}
