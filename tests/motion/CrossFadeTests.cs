namespace Tests.Motion;

public sealed class CrossFadeTests
{
    [Fact]
    public void A_value_that_two_clips_share_comes_over_without_a_jump()
    {
        using var loop = new GameLoop();
        var node = Scene.Current.Add(new Node2D());
        var fill = 0f;
        Action<float> set = value => fill = value;
        var full = new Clip("Full", 1).Track(0, 1, set, 100, 100);
        node.Sample(full, 1);

        node.CrossFade(new Clip("Empty", 1).Track(0, 1, set, 0, 0), 0.5f, full);
        Assert.Equal(100, fill);
        new Player(loop).Wait(0.25f);
        Assert.InRange(fill, 40, 60);
        new Player(loop).Wait(1);
        Assert.Equal(0, fill);
    }
}
