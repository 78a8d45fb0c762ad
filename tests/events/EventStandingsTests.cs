using Tallymar;
using Tests.Home;
using Wendlow;

namespace Tests.Events;

/// The rows of a ranking, and who meets whom.
public sealed class EventStandingsTests : HomeGame
{
    [Fact]
    public void Her_own_row_hangs_a_little_over_the_lower_edge_and_a_row_that_is_used_again_keeps_nothing()
    {
        BeginAtHome();
        var list = View.Add(new StandingsList(() => new GameEventPlayerItemView(Items.RowVisuals)) { Anchor = Anchor.Center, Width = 900 });
        list.Show([.. Enumerable.Range(0, 30).Select(i => new WendlowEventUserData { PlayerId = $"{i}", Score = 2 - i, CountryCode = "SE" })], "20");
        list.SetRewards([.. Enumerable.Repeat(new RemoteJsonItemBundle([new("Dice", 5)]), 3)]);
        Player.Wait(0.2f);
        var rows = list.Pool.GetItemViews().Cast<GameEventPlayerItemView>().ToList();
        Assert.Equal([1, 1, 0, 0], rows.Take(4).Select(row => row.RewardItems().Count));
        Assert.Equal(list.Area.Bottom + 2, rows[20].To(list, new(0, rows[20].Area.Bottom)).Y, tolerance: 0.5f);

        list.Show([.. Enumerable.Range(0, 30).Select(i => new WendlowEventUserData { PlayerId = $"{i}" })], "1");
        Player.Wait(0.2f);
        Assert.DoesNotContain(rows, row => row.BundleItem != null || row.GiftView.Active || row.Shift != default);
        Assert.False(rows[0].Find<ProfileIconItemView>()!.FlagTransform.Active);
    }

    [Fact]
    public void Who_has_finished_a_race_stays_out_of_sight_when_the_window_turns_upright()
    {
        BeginAtHome();
        var lane = View.Add(new TrailmoorRacePlayerItemView(Items.RowVisuals, RaceLook.Road) { Anchor = Anchor.Center, Width = 1900 });
        Player.Wait(0.1f);
        lane.SetScoreProgress(25, 25, animate: false);
        lane.Width = 900;
        Player.Wait(0.1f);
        Assert.True(lane.VehicleRectTransform.To(lane, default).X > lane.Area.Right);
    }

    [Fact]
    public void Without_a_team_she_is_in_no_segment() =>
        Assert.Equal(0, new TeamLastWeekScoreSegmentationProvider { Segments = [new(0, 1)] }.GetSegment());

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(4999, 2)]
    [InlineData(5000, 3)]
    public void A_team_is_in_the_highest_segment_that_it_reaches(int score, int segment)
    {
        var provider = new TeamLastWeekScoreSegmentationProvider { Segments = [new(0, 1), new(5000, 3), new(1000, 2), new(1000, 9)] };
        Assert.Equal(segment, provider.SegmentOf(new() { LastWeeklyScore = score }));
    }
}
