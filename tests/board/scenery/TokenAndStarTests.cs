/*
 * Checks how queued event tokens reach the tiles of the locals, and how stars fly to the
 * briefcase. Both run as tasks that Finish drives to their end before the results are read.
 */
using Wendlow;

namespace Tests.Board;

public sealed class TokenAndStarTests : BoardPlay
{
    [Fact]
    public void Queued_tokens_wait_for_the_travel_pass_what_finds_no_room_is_paid_and_the_camera_is_let_go()
    {
        Sit();
        Journey.AddedLocalsEventTokens = [0, 2, 0, 7, 0];
        Finish(Controller.AddPendingEventTokens());
        Assert.Equal([0, 2, 0, 7, 0], Journey.AddedLocalsEventTokens);

        Controller.Assets.Items.TravelPassUnlock.AlwaysOwned = true;
        Finish(Controller.AddPendingEventTokens());
        // Of the 7 tokens queued for one tile 5 find room; the other 2 are paid out, and the queue
        // is emptied.
        Assert.Equal([0, 2, 0, 5, 0], Journey.LocalsEventTokens);
        Assert.Equal([0, 0, 0, 0, 0], Journey.AddedLocalsEventTokens);
        Assert.Equal(["Locals tile 2"], Gains("PassEventContent"));

        Player.Wait(3);
        Assert.False(BoardCamera.Instance!.Locked);
    }

    [Fact]
    public void Only_the_first_star_for_the_team_is_followed()
    {
        Sit();
        foreach (var followed in new[] { true, false })
        {
            var star = Table.TeamChestRewardObjects.GetNewItemView();
            Assert.Equal(followed, star.ShouldFollow);
            // The callback gives the star back to its pool, which is why it is inactive afterwards
            // though its last position can still be read.
            Finish(star.MoveToBriefcase(Table.BriefcaseAnimated, Table.PlayerItem!, () => Table.TeamChestRewardObjects.GiveBack(star)));
            Assert.False(star.Active);
            Assert.Equal(0.5, Vector3.Distance(star.WorldPosition, Table.BriefcaseAnimated.WorldPosition), 0.01);
        }
    }
}
