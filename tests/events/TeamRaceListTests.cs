/*
 * Fills a race's crew with two mates in a tall window, widens the window, then shows the full list
 * of mates and expects that it can scroll.
 */
using Gallery.Samples;
using Wendlow;

namespace Tests.Events;

public sealed class TeamRaceListTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_crew_that_grew_after_the_window_turned_wide_can_be_scrolled()
    {
        _loop.Resize(new(540, 960));
        var view = (TeamRaceEventView)RaceSamples.TeamsCrew();
        Scene.Current.Add(view);
        view.Crew.Show(RaceSamples.Mates()[..2], "1");
        _loop.Step(0.1f);
        _loop.Step(0.1f);
        _loop.Resize(new(1422, 800));
        _loop.Step(0.1f);
        // The same list gets more rows, so it has to judge anew whether they fit.
        view.Crew.Show(RaceSamples.Mates(), "1");
        _loop.Step(0.1f);
        Assert.True(view.Crew.Enabled);
    }
}
