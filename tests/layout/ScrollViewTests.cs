/*
 * Shortens the content of a ScrollView while it is still moving and checks where it comes to rest.
 */
namespace Tests.Layout;

public sealed class ScrollViewTests
{
    [Fact]
    public void A_list_that_becomes_shorter_while_it_moves_stops_at_its_end()
    {
        using var loop = new GameLoop();
        var player = new Player(loop);
        var page = new Node2D { Height = 5000 };
        var list = Scene.Current.Add(new ScrollView { Anchor = Anchor.Center, Size = new(600, 1000), Content = page });
        player.MoveTo(default);
        loop.Input.Turn(-12);
        loop.Step();
        loop.Step();
        // The end moves from 4000 to 1500 - 1000 = 500. The list may first come near it and then
        // has to rest there exactly.
        page.Height = 1500;
        player.Wait(0.3f);
        Assert.Equal(500, list.Window.Top, 10f);
        player.Wait(2);
        Assert.Equal(500, list.Window.Top);
    }
}
