/*
 * Plays the team race through taps, keys and dice: the prize, the member lists, the rules and the
 * button beside the board. Join is the common start for the tests that score: it arrives with the
 * team Foxes, enters the race and goes back to the board, where Roll and Score can follow. The
 * rivals come from a fixed seed, so places repeat from run to run. One test hands the view its own
 * entries, to get a crew without contributions.
 */
using Wendlow;

namespace Tests.Events;

/// Against nine teams that the service plays.
public sealed class TeamRaceTests() : TeamEventGame<TeamRaceEventContent>(new(Seed: 7))
{
    /// <summary>
    /// Dice for first place, of a team and of a member. Whoever wins both gets 50 + 40 = 90, shown
    /// in a single cell.
    /// </summary>
    const int FirstTeam = 50, FirstMember = 40;

    static readonly DateTimeOffset Monday = new(2027, 3, 1, 10, 0, 0, TimeSpan.Zero);

    [Fact]
    public void The_best_member_of_the_best_team_gets_both_rewards_as_one()
    {
        // A raid's report would come before the prize.
        SetRemote("pvp_attack_enabled", "0");
        Join();
        Roll(BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Question));
        AnswerRight();
        // The right answer pays one event item, and work outside has to end before the large score
        // is added.
        Loop.StepUntil(() => Owned(Content.TypeName) == 1 && !Loop.WorksOutside);
        Score(1_000_000);

        // Friday, four days after she joined; the game that begins now has a result to show.
        GoTo(Monday.AddDays(4));
        SaveAndBegin();
        Player.WaitFor("Well ridden!");
        Assert.Single(Scene.First<TeamRaceCollectView>()!.RewardsContainer.FindAll<RewardCell>());
        var dice = Owned("Dice");
        Player.Tap("Collect");
        Loop.StepUntil(() => Top is not TeamRaceCollectViewController);
        // Collecting must pay the dice and also leave no stored claim time behind.
        Assert.Equal((dice + FirstTeam + FirstMember, false), (Owned("Dice"), new StoredTimestamp(TeamRaceEventContent.CollectClaimPref).Value != null));
    }

    [Fact]
    public void A_team_opens_its_members_and_an_entry_without_contributions_gives_no_member_a_gift()
    {
        Arrive(Monday, inTeam: true);
        Player.Tap("Ride along");
        Player.WaitFor("Foxes");
        Player.Wait(1);
        Player.Tap("Foxes");
        Loop.StepUntil(() => Top is TeamMembersPopupViewController);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Player.Tap("My team");
        Player.WaitFor("You");

        var view = Scene.First<TeamRaceEventView>()!;
        // The entries carry 1 and 9 as PlayerScore but no contributions: both rows show 0 and no
        // gift, yet "high" still comes before "low".
        view.ShowCrew([new() { PlayerId = "low", PlayerScore = 1 }, new() { PlayerId = "high", PlayerScore = 9 }], new WendlowEventTeamUserData { Score = 5 });
        view.SetTopPlayerRewards(Content.GetEventRewardsPlayers());
        var rows = view.TeamMatesItemViewPool.GetItemViews().Cast<StandingsRow>();
        Assert.Equal([("high", 0, false), ("low", 0, false)], rows.Select(row => (row.Player!.PlayerId!, (int)row.Player.Score, row.GiftView.Active)));
    }

    [Fact]
    public void Escape_puts_the_rules_away_before_it_leaves_the_race()
    {
        Arrive(Monday, inTeam: true);
        Player.WaitFor("Ride along");
        Scene.First<TeamRaceEventView>()!.ShowInfo();
        Player.WaitFor("OK");
        // Closes the rules alone: the tap on "Ride along" below needs the race to be still open.
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Player.Tap("Ride along");
        Player.WaitFor("Foxes");
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => Top is not TeamRaceEventViewController);
    }

    [Fact]
    public void Beside_the_board_nothing_is_left_of_a_race_that_she_ran_with_another_team()
    {
        Join();
        Score(40);
        Player.Wait(1);
        Assert.Equal(("1", "40"), Button());

        Loop.Run(() => WendlowManager.TeamsManager.LeaveTeam());
        Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Wolves", Description = "We travel" }));
        Roll(QuietThrow);
        RoundOver();
        Assert.Equal(("", ""), Button());

        static (string Place, string Points) Button()
        {
            var button = View.FindAll<GameEventButtonItemView>().Single(it => it.TypeName == Content.TypeName);
            // A hidden amount counts as no points, so a button without a race reads as two empty
            // strings.
            return (button.Button.Badge.Text, button.CurrencyItemView!.AmountText is { Active: true } points ? points.Text : "");
        }
    }

    void Join()
    {
        Arrive(Monday, inTeam: true);
        Player.Tap("Ride along");
        Player.WaitFor("Foxes");
        Leave();
    }
}
