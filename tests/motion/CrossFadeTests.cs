/*
 * Checks that a cross-fade starts from what a node shows now and not from the first value of the
 * new clip. Each test samples a full clip at its end, fades to another over half a second and lets
 * a player run the loop. The clips write into a local variable, which stands for the screen.
 */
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

        // At the call the value stays at 100. A quarter of a second is half the fade, so it lies
        // near 50.
        node.CrossFade(new Clip("Empty", 1).Track(0, 1, set, 0, 0), 0.5f, full);
        Assert.Equal(100, fill);
        new Player(loop).Wait(0.25f);
        Assert.InRange(fill, 40, 60);
        new Player(loop).Wait(1);
        Assert.Equal(0, fill);
    }

    [Fact]
    public void A_fade_that_interrupts_another_goes_on_from_what_is_on_the_screen()
    {
        using var loop = new GameLoop();
        var node = Scene.Current.Add(new Node2D());
        var fill = 0f;
        Action<float> set = value => fill = value;
        Action<float> lift = y => node.Shift = new(0, y);
        Clip Holding(float value) => new Clip("Hold", 1).Track(0, 1, set, value, value).Track(0, 1, lift, value, value);
        var full = Holding(100);
        var empty = Holding(0);
        node.Sample(full, 1);
        node.CrossFade(empty, 0.5f, full);
        new Player(loop).Wait(0.25f);
        var halfway = fill;

        // The empty clip is named as the one left, yet the fade has to begin at the half-way
        // value.
        node.CrossFade(full, 0.5f, empty);

        Assert.Equal(halfway, fill, 0.01f);
        Assert.Equal(halfway, node.Shift.Y, 0.01f);
        new Player(loop).Wait(1.1f);
        Assert.Equal(100, fill);
    }
}
