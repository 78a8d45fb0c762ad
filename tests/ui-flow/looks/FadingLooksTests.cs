/*
 * Checks two looks that blend over time: an angle driven by animation clips, and the colour stops
 * of a line. Each test gives the shared view its looks, starts one animated change and lets a
 * Player pass time on the loop.
 */
namespace Tests.UiFlow.Looks;

public sealed class FadingLooksTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Polyline _view = Scene.Current.Add(new Polyline());

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_clip_of_a_new_state_takes_over_without_a_jump()
    {
        Action<float> turn = angle => _view.Angle = angle;
        // Each clip holds one constant angle, so what shows in between is the blend alone:
        // half-way from 40 to -40 is about 0.
        var left = new Clip("Left", 1).Track(0, 1, turn, 40, 40);
        var right = new Clip("Right", 1).Track(0, 1, turn, -40, -40);
        var lean = new BoolStateChanger(new SetAnimationStateSwitcher(_view, left, right) { Duration = 0.5f });
        lean.SetStateAnimated(true, _view);
        Assert.Equal(40, _view.Angle);
        new Player(_loop).Wait(0.25f);
        Assert.InRange(_view.Angle, -5, 5);
        new Player(_loop).Wait(0.3f);
        Assert.Equal(-40, _view.Angle);
    }

    [Fact]
    public void Colours_of_a_line_without_a_partner_stay_until_the_end()
    {
        ColorStop[] three = [new(0, SKColors.Black), new(0.5f, SKColors.Black), new(1, SKColors.Black)];
        ColorStop[] two = [new(0, SKColors.White), new(1, SKColors.White)];
        new BoolStateChanger(new SetLineRendererColorStateSwitcher(_view, three, two)).SetStateAnimated(true, _view);
        new Player(_loop).Wait(0.15f);
        // Red above 0 means that a stop has left black; the third goes only with the switch to two
        // stops.
        Assert.Equal([true, true, false], _view.Gradient.Select(stop => stop.Color.Red > 0));
        new Player(_loop).Wait(0.2f);
        Assert.Equal(two, _view.Gradient);
    }
}
