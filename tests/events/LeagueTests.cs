using System.Text.Json;
using Tests.Service;
using Wendlow;
using static Wendlow.RankItemState;
using static Wendlow.WendlowUserDataManager;

namespace Tests.Events;

/// A season from the invitation to the new rank.
public sealed class LeagueTests : EventGame<GameEventTrailmoorLeague>
{
    const string Queue = "TrailmoorLeagueEventToClaim";
    const int Stone = 2;

    static readonly DateTimeOffset Monday = new(2027, 3, 1, 10, 0, 0, TimeSpan.Zero), SundayNight = Monday.AddDays(6).AddHours(12.5);

    static GameEventTrailmoorLeague League => BoardController.Assets.League.LeagueEventContent;

    [Fact]
    public void The_result_waits_for_whoever_stays_away_for_months()
    {
        var season = Join();
        Loop.Run(() => season.IncreaseScore(275));
        GoTo(SundayNight.AddDays(70));
        SaveAndBegin();
        Player.WaitFor("You are #3");
    }

    [Theory]
    [InlineData(3, 3, 40, "Up to Copper!")]
    [InlineData(12, 2, 0, "You stay in Stone.")]
    [InlineData(30, 1, 0, "Down to Wood. Next week is yours!")]
    public void Her_place_decides_rank_and_gift_and_Escape_on_the_first_page_stores_the_season_once(int place, int rank, int gift, string status)
    {
        var season = Join();
        // Five points more than the rival whom she leaves behind: the best one has 290.
        var score = 305 - 10 * place;
        Loop.Run(() => season.IncreaseScore(score));
        GoTo(SundayNight);
        SaveAndBegin();
        Player.WaitFor($"You are #{place}");
        Player.Wait(1);
        var dice = Owned("Dice");

        Player.Strike(Key.Escape);
        Player.WaitFor(status);
        Player.Wait(2);
        Assert.Equal(Current, Scene.First<TrailmoorLeagueCollectView>()!.RankLayout.RankItems[rank].State);

        // The game ends while the second page is open.
        Loop.StepUntil(() => !Loop.WorksOutside);
        Begin();
        Loop.Step();
        Player.WaitFor("Roll");
        Player.Wait(2);
        Assert.Equal((rank, 1, score, dice + gift), (TrailmoorLeagueLevel, TrailmoorLeagueSeasons, TrailmoorLeagueBestScore, Owned("Dice")));
        Assert.Equal((false, true), (new StoredTimestamp(Queue).Value != null, Player.Sees("Roll")));
    }

    [Fact]
    public void Who_clicks_the_next_season_first_sees_how_the_last_one_ended()
    {
        var season = Join();
        Loop.Run(() => season.IncreaseScore(275));
        GoTo(SundayNight.AddHours(12));
        Player.WaitFor("Roll");
        Player.Wait(1);
        TapAtEdge(View.FindAll<GameEventButtonItemView>(hidden: false).Single(it => it.TypeName == League.TypeName));
        Player.WaitFor("You are #3");
    }

    [Fact]
    public void A_right_answer_scores_and_the_table_has_one_line_at_each_end_however_often_she_looks()
    {
        Join();
        Roll(BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Question));
        AnswerRight();
        Loop.StepUntil(() => Owned(League.TypeName) == 1 && !Loop.WorksOutside);
        Player.WaitFor("Roll");
        Player.Wait(2);
        TapAtEdge(View.FindAll<GameEventButtonItemView>().Single(it => it.TypeName == League.TypeName));
        Player.WaitFor("Stone league");
        var view = Scene.First<TrailmoorLeagueView>()!;
        Loop.StepUntil(() => view.PlayerItemViewPool.GetItemViews().Count == 30);
        // The lines take places among the 30 rows: behind the fifth, and before the last five.
        Assert.Equal([5, 26], Markers());
        Assert.Equal([Completed, Completed, Current, Locked], view.RankLayout.RankItems.Take(4).Select(badge => badge.State));

        view.Table.PlaceMarkers(0, 5);
        Assert.Equal([25], Markers());
        view.PlayerItemViewPool.GetItemViews(3);
        view.Table.PlaceMarkers(5, 5);
        Assert.Equal([3, 4], Markers());

        IEnumerable<int> Markers() => view.Standings.Content.Children.OfType<ZoneMarker>().Select(marker => marker.Index);
    }

    [Theory]
    [InlineData(5, 30, 1)]
    [InlineData(6, 30, 0)]
    [InlineData(25, 30, 0)]
    [InlineData(26, 30, -1)]
    [InlineData(0, 30, 0)]
    [InlineData(3, 3, 1)]
    public void Five_rise_and_five_fall_and_rising_comes_first(int place, int players, int change) =>
        Assert.Equal(change, new GameEventTrailmoorLeague().RankChange(place, players));

    LiveOps.GameEvent Join()
    {
        BeginAtHome();
        GoTo(Monday);
        ClaimLevels();
        EarnPoints(1000);
        SetBalance(Items.Dice, 200);
        TrailmoorLeagueLevel = Stone;
        Accept("Join the season", "Every right answer on the board wins a star for each die that you threw, in tours and jobs once you are through.", "You");
        var season = BoardController.Assets.League.LeagueScreen.GameEvent!;
        WaitFor(world => SeatRivals(world, season.Id));
        return season;
    }

    /// She gets 29 rivals of her rank, with 10, 20, … 290 points.
    static async Task SeatRivals(World world, long season)
    {
        for (var score = 10; score < 300; score += 10)
        {
            var rival = await world.Caller().Start();
            var seat = await rival.Post("pvp-join", JsonSerializer.Serialize(new { EventId = season, EventSubId = Stone, PlayerId = rival.Player }));
            await rival.Post("pvp-increase-dev", JsonSerializer.Serialize(new { GroupId = (string?)seat["data"], PlayerId = rival.Player, Score = score }));
        }
    }
}
