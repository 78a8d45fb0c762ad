/*
 * Plays one small timeline by steps of a tenth of a second and checks its values and calls when it
 * runs through, stops, finishes early, loops or turns back. All tests share the plan in Journey,
 * whose tweens write two fields and whose calls add words to a list.
 */
namespace Tests.Motion;

public sealed class TimelineTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _said = [];
    float _x;
    float _y;

    public void Dispose() => _loop.Dispose();

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            _loop.Step(0.1f);
    }

    /// <summary>
    /// One round takes 0.5 seconds: x moves until 0.2, a rest lasts until 0.3, y moves until 0.5.
    /// The call placed at 0.1 does not shift what is added after it, so "end" still comes last.
    /// </summary>
    Timeline Journey() => new Timeline()
        .At(0, () => _said.Add("go"))
        .Then(new Tween(null, 0, 10, 0.2f, v => _x = v, Ease.Linear).Then(() => _said.Add("there")))
        .Rest(0.1f)
        .Then(new Tween(null, 0, 10, 0.2f, v => _y = v, Ease.Linear))
        .At(0.1f, () => _said.Add("on the way"))
        .Then(() => _said.Add("end"));

    [Fact]
    public void Everything_has_its_time()
    {
        var journey = Journey();
        Steps(1);
        Assert.Equal((5, 0), (MathF.Round(_x), _y));
        Assert.Equal(["go", "on the way"], _said);
        Steps(3);
        Assert.Equal((10, 5), (_x, MathF.Round(_y)));
        Steps(3);
        Assert.Equal((10, 10, false), (_x, _y, journey.Running));
        Assert.Equal(["go", "on the way", "there", "end"], _said);
    }

    [Fact]
    public void Stopped_it_leaves_out_the_rest_and_finished_it_makes_up_for_it()
    {
        var stopped = Journey();
        Steps(1);
        stopped.Stop();
        Steps(9);
        Assert.Equal((5, 0), (MathF.Round(_x), _y));
        Assert.DoesNotContain("end", _said);
        // Both journeys write to the same list, so the first one's words have to go before the
        // second is counted.
        _said.Clear();
        Journey().Finish();
        Assert.Equal((10, 10), (_x, _y));
        Assert.Equal(("go", 4, "end"), (_said[0], _said.Count, _said[^1]));
    }

    [Fact]
    public void Each_round_begins_with_the_first_values_and_calls_again()
    {
        Journey().Loop(2);
        // 0.6 seconds is 0.1 into the second round, where y must be back at 0.
        Steps(6);
        Assert.Equal((5, 0), (MathF.Round(_x), _y));
        Steps(9);
        Assert.Equal((10, 10), (_x, _y));
        Assert.Equal(2, _said.Count(word => word == "go"));
        Assert.Equal(2, _said.Count(word => word == "end"));
    }

    [Fact]
    public void It_runs_back_to_where_it_began()
    {
        Journey().Loop(2, back: true);
        // On the way back 0.6 seconds stands at 0.4 of the plan, so y is half-way again.
        Steps(6);
        Assert.Equal((10, 5), (_x, MathF.Round(_y)));
        Steps(9);
        Assert.Equal((0, 0), (_x, _y));
    }

    [Fact]
    public void What_never_ends_has_no_place_in_it() =>
        Assert.Throws<ArgumentException>(() => new Timeline().Then(new Tween(null, 0, 1, 1, _ => { }).Loop()));
}
