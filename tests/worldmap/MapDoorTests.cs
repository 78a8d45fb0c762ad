/*
 * Plays two screens of the map by themselves: the celebration, opened through its door, and the
 * question before a flight, pushed straight onto the flow stack.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Worldmap;

public sealed class MapDoorTests : WholeGame
{
    static Assets Assets => BoardController.Assets;

    [Fact]
    public void The_celebration_counts_to_the_end_and_closes_by_itself_after_eight_seconds()
    {
        BeginAtHome();
        var began = Game.Time;
        var shown = Open(Assets.WorldMap.CityCompletedDoor);
        Player.WaitFor("100%");
        // The key must change nothing: the range below starts at 7.9 seconds, so a celebration
        // that it cut short would fail.
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => shown.IsCompleted);
        Assert.InRange(Game.Time - began, 7.9, 8.8);
    }

    [Theory]
    [InlineData("Fly!", true)]
    [InlineData("Stay", false)]
    public void The_confirmation_borrows_the_card_and_gives_it_back(string answer, bool flies)
    {
        BeginAtHome();
        var rome = WendlowManager.Cities[1];
        var shelf = Scene.Current.Add(new Node2D());
        var card = shelf.Add(new Node2D { Anchor = Anchor.Center, Size = new(100), Offset = new(30, -400) });
        Assets.WorldMap.TravelConfirmScreen.Init(card, rome);
        bool? answered = null;
        // The push ends only with an answer, so it runs on beside the test, which plays the player
        // meanwhile.
        Ask().Forget();
        Player.WaitFor("Fly to Rome?");
        Assert.NotSame(shelf, card.Parent);

        Player.Tap(answer);
        Player.Wait(1);
        Assert.Equal((flies, shelf, new Vector2(30, -400)), (answered == true, card.Parent as Node2D, card.Offset));
        // Rome stays the city in progress as long as the player does not fly there.
        Assert.Equal(!flies, Assets.Home.HomeScreen.GetCurrentProgressCity() == rome);

        async Task Ask() => answered = await Assets.Startup.Screens.FlowStack!.Push(Assets.WorldMap.TravelConfirmScreen);
    }

    static Task Open(DevDoor door) => door.Open(Assets.Startup.Screens.FlowStack!);
}
