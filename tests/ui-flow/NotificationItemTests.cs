namespace Tests.UiFlow;

public class NotificationItemTests
{
    [Theory]
    [InlineData(0, "")]
    [InlineData(3, "3")]
    [InlineData(-1, "!")]
    [InlineData(100, "99+")]
    public void A_badge_counts_what_waits(int count, string text) =>
        Assert.Equal((text, text != ""), (new NotificationItem { Count = count }.Text, new NotificationItem { Count = count }.Active));

    [Fact]
    public void A_badge_that_comes_back_while_it_leaves_stays()
    {
        using var loop = new GameLoop();
        var player = new Player(loop);
        var badge = Scene.Current.Add(new NotificationItem { Text = "1" });
        player.Wait(0.5f);
        badge.Text = "";
        player.Wait(0.1f);
        Assert.True(badge.Shown);
        badge.Text = "2";
        player.Wait(0.5f);
        Assert.Equal(("2", true, Vector2.One), (badge.Text, badge.Shown, badge.Scale));
        badge.Text = "";
        player.Wait(0.5f);
        Assert.False(badge.Active);
    }
}
