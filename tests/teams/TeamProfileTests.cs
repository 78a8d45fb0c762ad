using Wendlow;

namespace Tests.Teamwork;

public sealed class TeamProfileTests : TeamPage
{
    [Fact]
    public void Members_lead_to_profiles_and_profiles_to_their_team_as_often_as_she_likes()
    {
        AdaFounds(open: true);
        Play("Ben");
        var stack = Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!;
        stack.Push(BoardController.Assets.Profile.ProfileScreen, PlayerIds["Ada"]).Forget();

        for (var round = 0; round < 3; round++)
        {
            Settle();
            Tap("Foxes (1st)");
            Settle();
            Assert.IsType<TeamMembersPopupViewController>(stack.CurrentViewController);
            Assert.False(Scene.First<ProfilePopupView>()!.Shown);
            Player.Tap(Scene.First<TeamMembersPopupView>()!.Find<TeamMembersView>()!.Seats.First(seat => seat.GetItem() != null).InteractionButton);
            Settle();
            Tap("Profile");
        }

        for (var screen = 0; screen < 2; screen++)
        {
            Player.Strike(Key.Escape);
            Settle();
        }
        Assert.Same(HomeScreen, stack.CurrentViewController);
    }
}
