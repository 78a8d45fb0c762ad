using Tests.Backend;
using Tests.Profile;
using Tests.Service;
using Wendlow;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Safekeeping;

/// Who has deleted her account is not told that her journey is damaged, nor offered it again.
public sealed class DeletedJourneyTests : MenuGame
{
    [Fact]
    public void A_deletion_whose_answer_was_lost_succeeds_all_the_same()
    {
        foreach (var words in new[] { "could not be saved", "request_account_deletion", "Kolvane" })
            ExpectError(words);
        BeginAtHome();
        var lost = 0;
        using var line = BeginOnBadLine(() => false, "request_account_deletion");
        line.Faults = call => call.Contains("request_account_deletion") && lost++ == 0 ? Fault.AnswerIsLost : Fault.None;
        Player.WaitFor("Roll");
        DeleteAccount();

        Player.WaitFor("Account deleted");
    }

    [Fact]
    public void The_farewell_comes_in_the_language_that_she_plays_in()
    {
        BeginAtHome();
        OpenMenu();
        Languages.Remember("de");
        Languages.UseChosen(GameContent.Shipped);
        Choose("Settings");
        Choose("Konto löschen");
        Choose("Endgültig löschen");
        Player.WaitFor("Konto gelöscht");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_journey_that_she_has_deleted_on_another_computer_is_not_called_damaged(bool worldIsLost)
    {
        BeginAtHome();
        Reported();
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        WaitFor(async world =>
        {
            var installation = world.Documents.Find(new(Accounts.Installations)).Last();
            var deletion = new AccountDeletion(world.Documents, world.Clock, new WorldFile(world.Folder, world.Clock, world.Log.Add).Forget);
            Assert.True(deletion.Delete((string)installation["Player"]!, (string)installation["DeviceId"]!));
            if (worldIsLost)
                await LoseFile(world);
        });

        Begin();
        Player.Wait(10);

        Assert.False(Player.Sees("Journey lost"));
    }

    [Fact]
    public void A_deleted_journey_does_not_come_back_with_the_daily_copy()
    {
        BeginAtHome();
        WendlowUserDataManager.Data.Username = "Anna";
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        Reported();
        WaitFor(world =>
        {
            new WorldFile(world.Folder, world.Clock, world.Log.Add).CopyDaily();
            return Task.CompletedTask;
        });
        Loop.Run(async () => Assert.True(await KolvaneAnalytics.Instance!.RequestAccountDeletion(OlvixApi.PlayerID, "")));
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        Preferences.Device.Clear();
        BeginAtHome();
        Reported();
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        WaitFor(LoseFile);

        Begin();
        Player.Wait(10);

        Assert.DoesNotContain(Player.VisibleTexts(), text => text.Contains("Anna"));
    }

    [Fact]
    public void A_journey_that_an_open_game_has_just_brought_back_can_be_deleted()
    {
        BeginAtHome();
        Reported();
        WaitFor(LoseFile);
        Player.Wait(35);

        DeleteAccount();

        Player.WaitFor("Account deleted");
    }

    static async Task LoseFile(World world)
    {
        await world.Stop();
        Damage.Halve(world.Database);
        await world.Run();
    }

    void DeleteAccount()
    {
        OpenMenu();
        Choose("Settings");
        Choose("Delete my account");
        Choose("Delete for good");
    }
}
