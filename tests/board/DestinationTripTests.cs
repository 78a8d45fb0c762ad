using LiveOps;
using Wendlow;

namespace Tests.Board;

/// To a far place with the team, and home again.
public sealed class DestinationTripTests : BoardPlay
{
    SpecialDestinationBackendData _place = null!;

    [Fact]
    public void Without_a_team_she_stays_in_the_city()
    {
        Sit();
        var trip = Open();
        Player.Tap("All right");
        Finish(trip);
        Assert.False(HomeScreen.TravelledToStarDestination || Table.IsStarDestinationEnabled());
    }

    [Fact]
    public void Hops_and_answers_count_for_the_team_and_the_city_keeps_her_tile()
    {
        Sit();
        Roll(3);
        RoundOver();
        Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));
        Finish(Open());
        Multiply(2);

        var steps = Wendlow.Content.GameContent.Shipped.Boards.Destination.ToList().IndexOf("StarDestinationQuestion", 2);
        Roll(steps);
        AnswerRight();
        RoundOver();
        List<GameEventPlayer>? standings = null;
        Loop.Run(async () => { standings = await EventsManager.GetGroupPlayers<GameEventPlayer>(_place.OccurrenceGameEvent); });
        Assert.Equal((steps + 3) * 2, standings!.Sum(entrant => entrant.Score));

        Player.Tap(HomeScreen.GetView().SDTravelBackButton);
        Loop.StepUntil(() => HomeScreen.GetCurrentSpecialDestination() == null);
        Assert.Equal((3, false), (Piece.PosIndex, Table.IsStarDestinationEnabled()));
        Finish(Open());
        Assert.Single(WendlowUserDataManager.GetJoinedStarDestinationEvents());
    }

    async Task Open()
    {
        _place = (await WendlowManager.DataManager.GetSpecialDestinations())!.First(place => place.OccurrenceGameEvent != null);
        await HomeScreen.OpenStarDestination(_place, Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!, default);
    }
}
