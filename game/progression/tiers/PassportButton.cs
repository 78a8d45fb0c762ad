namespace Wendlow;

/// A button for the passport, with the number of things that wait in it. Only the gallery shows it: the board has the `PassportHUDView`.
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
