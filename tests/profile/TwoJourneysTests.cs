using Tallymar;
using Tests.Backend;
using Wendlow;

namespace Tests.Profile;

/// A journey on this computer, and another that she has begun elsewhere and signed in there.
public sealed class TwoJourneysTests : MenuGame
{
    string _key = "";

    [Theory]
    [InlineData("Take this one", false)]
    [InlineData("Keep this one", false)]
    [InlineData("Keep this one", true)]
    public void A_choice_whose_answers_are_lost_costs_no_journey(string choice, bool closesMeanwhile)
    {
        foreach (var words in new[] { "could not be saved", "connect-to-fb", "API-E31" })
            ExpectError(words);
        LeaveJourneyElsewhere("Facebook");
        BeginAtHome();
        var lost = 0;
        using var line = BeginOnBadLine(() => false, "connect-to-fb");
        line.Faults = call => call.Contains("connect-to-fb") && (closesMeanwhile || lost++ < 2) ? Fault.AnswerIsLost : Fault.None;
        Player.WaitFor("Roll");
        OpenMenu();
        SignInWith("Facebook", _key);
        Choose(choice);
        if (Player.Sees("Leave it for good"))
            Choose("Leave it for good");
        Player.Wait(closesMeanwhile ? 1 : 15);
        Loop.StepUntil(() => EconomyManager.Current?.GetFactory("Cash") != null);
        Player.Wait(closesMeanwhile ? 0 : 3);
        SetBalance(Items.Cash, 777);
        SaveAndBegin();
        Loop.StepUntil(() => EconomyManager.Current?.GetFactory("Cash") != null);
        Player.Wait(3);

        Assert.Equal(777, Owned("Cash"));
        Assert.True(WendlowUserDataManager.Data.FacebookId == _key || Answer(() => WendlowUserDataManager.FindFacebookUser(_key)) != null,
            "Her account leads to neither journey any more.");
    }

    [Fact]
    public void Deleting_one_journey_leaves_her_the_way_to_the_other()
    {
        LeaveJourneyElsewhere("Discord");
        BeginAtHome();
        OpenMenu();
        SignIn("Facebook");
        Player.WaitFor("Sign out of Facebook");
        SignInWith("Discord", _key);
        Take();
        OpenMenu();
        Choose("Settings");
        Choose("Delete my account");
        Choose("Delete for good");
        Player.Tap("Begin a new journey");
        Loop.StepUntil(() => WendlowUserDataManager.HasData);
        Player.Wait(5);
        BeginAtHome();
        OpenMenu();

        SignIn("Facebook");

        Player.WaitFor("Take this one");
    }

    [Fact]
    public void Before_a_journey_without_an_account_is_left_she_hears_that_there_is_no_way_back()
    {
        LeaveJourneyElsewhere("Facebook");
        BeginAtHome();
        OpenMenu();
        SignInWith("Facebook", _key);

        Choose("Take this one");
        Player.WaitFor(text => text.Contains("not be able to return"));
        var hers = WendlowUserDataManager.PlayerID;
        Choose("Back");

        // She can sign in with another account first.
        Player.WaitFor("Sign in with Discord");
        Assert.Equal(hers, WendlowUserDataManager.PlayerID);
    }

    void SignIn(string provider)
    {
        Choose($"Sign in with {provider}");
        Choose("Use my test account");
    }

    void SignInWith(string provider, string key)
    {
        Choose($"Sign in with {provider}");
        Player.WaitFor("Use my test account");
        Scene.First<TestAccountView>()!.KeyField.Text = key;
        Player.Wait(0.5f);
        Player.Tap(Scene.First<TestAccountView>()!.UseKeyButton);
        Player.Wait(1);
    }

    void Take()
    {
        var run = Game.RunToken;
        Choose("Take this one");
        Loop.StepUntil(() => run.IsCancellationRequested);
        Player.WaitFor("Roll");
    }

    /// Afterwards she sits at this computer, with the key of the other one's test account.
    void LeaveJourneyElsewhere(string provider)
    {
        AsGuest = true;
        BeginAtHome();
        WendlowUserDataManager.Data.Username = "Elsewhere";
        OpenMenu();
        SignIn(provider);
        Player.WaitFor($"Sign out of {provider}");
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        _key = Preferences.Device.Text($"TestAccount_{provider}")!;
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        Preferences.Device.Clear();
        AsGuest = false;
    }
}
