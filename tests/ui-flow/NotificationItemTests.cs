/*
 * Checks the badge that shows how many things wait: its text, whether it is visible, and its size
 * after the pop-up animation has been interrupted.
 */
namespace Tests.UiFlow;

public sealed class NotificationItemTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly NotificationItem _badge = Scene.Current.Add(new NotificationItem());

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(0, "")]
    [InlineData(3, "3")]
    [InlineData(-1, "!")]
    [InlineData(100, "100")]
    public void A_badge_counts_what_waits(int count, string text)
    {
        // Starting from 5 makes the case of 0 prove that an old number is cleared and the badge
        // hidden.
        _badge.SetNotification(5);
        _badge.SetNotification(count);
        Assert.Equal((text, text != ""), (_badge.Text, _badge.Active));
    }

    [Fact]
    public void A_badge_that_goes_and_comes_back_while_it_pops_up_gets_its_full_size()
    {
        var player = new Player(_loop);
        _badge.SetNotification(1);
        player.Wait(0.05f);
        // Hiding and showing again 0.05 seconds into the pop-up must not leave the badge at the
        // scale it had reached by then.
        _badge.SetNotification(0);
        _badge.SetNotification(("", true));
        player.Wait(0.5f);
        Assert.Equal(("", true, Vector2.One), (_badge.Text, _badge.Shown, _badge.Scale));
    }
}
