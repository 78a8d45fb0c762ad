using Tests.Home;
using Wendlow;

namespace Tests.Events;

/// The flight for a team, which no schedule runs.
public sealed class HotAirBalloonTests : HomeGame
{
    [Fact]
    public void Only_a_flight_in_which_her_team_has_scored_waits_to_be_collected()
    {
        BeginAtHome();
        Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));
        var balloon = BoardController.Assets.Balloon.HotAirBalloonEventContent;
        Assert.False(Fly(start: 3600, metres: 0));
        Assert.True(Fly(start: 7200, metres: 12));

        balloon.Collect();
        Assert.Equal((true, false), (balloon.GetGameEvent(7200)!.IsClaimed(), new StoredTimestamp("HotAirBalloonEventToClaim").Value != null));

        bool Fly(long start, int metres)
        {
            var flight = balloon.GetGameEvent(start)!;
            Loop.Run(() => flight.Join());
            Loop.Run(() => flight.IncreaseScore(metres));
            balloon.Deactivate(start);
            return balloon.IsCollectQueued();
        }
    }

    [Fact]
    public void The_developer_menu_shows_a_result_which_is_collected_when_she_leaves()
    {
        BeginAtHome();
        var assets = BoardController.Assets;
        Look("Create a team");
        Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));
        Look(Terms.Get("TeamRace/Missed"));
        Assert.Null(new StoredTimestamp("HotAirBalloonEventToClaim").Value);

        void Look(string text)
        {
            var shown = assets.Balloon.HotAirBalloonDoor.Open(assets.Startup.Screens.FlowStack!);
            Player.WaitFor(text);
            Player.Wait(1);
            Player.Strike(Key.Escape);
            Loop.StepUntil(() => shown.IsCompletedSuccessfully);
        }
    }
}
