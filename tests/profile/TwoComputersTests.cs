using Tests.Service;
using Wendlow;

namespace Tests.Profile;

/// She takes her journey to a second computer and plays there, while the game stands open on the first.
public sealed class TwoComputersTests : MenuGame
{
    [Theory]
    [InlineData(World.GuestKey, true)]
    [InlineData(World.GuestKey, false)]
    // The first computer's own key: two computers may use the file of one guest.
    [InlineData(World.ApplicationKey, true)]
    public void The_older_game_saves_nothing_any_more_says_so_and_fetches_the_journey(string secondComputer, bool comesBackSoon)
    {
        BeginAtHome();
        WendlowUserDataManager.SetFacebookId("f-1");
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        App.Tell(focused: false, paused: false);
        // The document is looked at every half minute: by then this game has nothing left to save.
        Player.Wait(35);
        LetPass(TimeSpan.FromHours(1));
        WaitFor(world => EarnElsewhere(world.Caller(secondComputer)));

        if (comesBackSoon)
        {
            App.Tell(focused: true, paused: false);
            Player.Wait(2);
            Assert.True(Player.Sees("Go on here"));
        }
        else
        {
            // Nobody touches this game, but it asks every half minute.
            Player.Wait(35);
            App.Tell(focused: true, paused: false);
        }
        var run = Game.RunToken;
        Player.Tap("Go on here");
        Loop.StepUntil(() => run.IsCancellationRequested);
        Player.WaitFor("Roll");

        Assert.InRange(Owned("Cash"), 50_000, int.MaxValue);
        SetBalance(Items.Cash, 60_000);
        Assert.True(Answer(() => WendlowUserDataManager.SaveToBackend(true)));
    }

    [Fact]
    public void Closing_the_older_game_tells_first_that_the_journey_goes_on_elsewhere()
    {
        BeginAtHome();
        WendlowUserDataManager.SetFacebookId("f-1");
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        WaitFor(world => EarnElsewhere(world.Caller(World.GuestKey)));
        SetBalance(Items.Cash, 70);
        App.AskToQuit();
        Player.WaitFor("Go on here");
        Player.Wait(5);
        Assert.False(App.Over);
    }

    private protected override bool Meets(BaseGameEvent content) => true;

    /// Signs in, fetches the journey and saves it with more cash, as the second computer's game would.
    static async Task EarnElsewhere(Caller laptop)
    {
        await laptop.Start();
        await laptop.Post("connect-to-fb-cloud", """{"FacebookId":"f-1","PlayerKey":""}""", laptop.Installation);
        await laptop.Start();
        var document = (await laptop.Get("player-data", laptop.Player))["data"]!.AsObject();
        var items = document["Currencies"]!["currencies"]!["Items"]!.AsArray();
        items.Single(it => (string?)it!["_typeName"] == "Cash")!["_amount"] = 50_000;
        document.Remove("_id");
        Assert.True((bool)(await laptop.Save(document.ToJsonString()))["success"]!);
    }
}
