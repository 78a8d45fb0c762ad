/*
 * Checks that what the service owes for codes and invited friends reaches the player exactly once,
 * through lost answers, killed games and failed payments. Each test starts a World, lets a
 * Traveller play against it, and makes its calls inside her Loop; a Line between the two loses
 * answers where that is needed. Redeem pays into Purse, which lies in the static
 * WendlowUserDataManager, so a second traveller starts only after the first is disposed.
 */
using Tallymar;
using Tests.Service;
using Wendlow;
using Wendlow.Server;

namespace Tests.Backend;

/// Codes and invitations pay once: never twice, and not never.
public class PresentTests
{
    /// Where these tests put what a code pays: any number in her document will do. BONVOYAGE pays 25 dice.
    static int Purse
    {
        get => WendlowUserDataManager.Data.SDTotalJump;
        set => WendlowUserDataManager.Data.SDTotalJump = value;
    }

    [Fact]
    public async Task A_code_pays_once_even_when_its_answer_is_lost_or_it_is_sent_twice()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();

        anna.Loop.Run(async () =>
        {
            line.Faults = call => call == "POST get_code.php" ? Fault.AnswerIsLost : Fault.None;
            // Null items mean that no answer came. An empty list, as below, is an answer that pays
            // nothing.
            Assert.Null((await Redeem(anna, "BONVOYAGE")).Items);

            line.Faults = _ => Fault.None;
            // Spaces and case do not matter, so both are the same code. The first pays the 25 dice
            // that the lost answer still owed, and the second gets an empty list.
            var both = await Task.WhenAll(Redeem(anna, " bonVoyage "), Redeem(anna, "BONVOYAGE"));
            Assert.Empty(both[1].Items!);
            Assert.Empty((await Redeem(anna, "ABRACADABRA")).Items!);
        });
        Assert.Equal(25, Purse);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_game_that_is_killed_after_a_code_neither_loses_nor_doubles_it(bool saved)
    {
        await using var world = await World.Start();
        using (var anna = new Traveller(world).Start())
            anna.Loop.Run(async () =>
            {
                // The world outlives this traveller. Unsaved, her 25 dice vanish with her
                // document, so the next game starts at 0 and the code pays again. Saved, the next
                // game starts at 25 and the code adds nothing.
                await Redeem(anna, "BONVOYAGE");
                if (saved)
                    await WendlowUserDataManager.SaveToBackend(true);
            });

        using var again = new Traveller(world).Start();
        Assert.Equal(saved ? 25 : 0, Purse);
        again.Loop.Run(() => Redeem(again, "BONVOYAGE"));
        Assert.Equal(25, Purse);
    }

    [Fact]
    public async Task A_code_that_could_not_be_paid_is_paid_the_next_time()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world).Start();

        anna.Loop.Run(async () =>
        {
            // The payment itself throws, so the code still counts as unpaid. The second call pays
            // 25 and the third nothing.
            await Assert.ThrowsAsync<NotSupportedException>(() => anna.Content.ClaimCode("BONVOYAGE", _ => throw new NotSupportedException()));
            await Redeem(anna, "BONVOYAGE");
            await Redeem(anna, "BONVOYAGE");
        });
        Assert.Equal(25, Purse);
    }

    [Theory]
    // EARLYBIRD works 500 times, until the end of June 2027.
    [InlineData("2027-06-30T23:00Z", 499, true)]
    [InlineData("2027-07-01T00:00Z", 0, false)]
    [InlineData("2027-01-01T00:00Z", 500, false)]
    public async Task A_code_ends_with_its_last_day_or_its_last_use(string now, int uses, bool pays)
    {
        // 499 uses leave exactly one, and 500 leave none. The middle row has no uses at all, so
        // only the date can refuse it.
        await using var world = await World.Start(documents => documents.Put("code_uses", "EARLYBIRD", new() { ["Uses"] = uses }));
        world.Clock.Offset = DateTimeOffset.Parse(now) - DateTimeOffset.UtcNow;
        using var anna = new Traveller(world).Start();

        anna.Loop.Run(async () => Assert.Equal(pays, (await Redeem(anna, "earlybird")).Items!.Count > 0));
    }

    [Fact]
    public async Task Every_friend_is_counted_once()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        using var documents = new Documents(world.Database);
        var told = new List<int>();

        anna.Loop.Run(async () =>
        {
            PresentApi.AddFriend(documents, OlvixApi.PlayerID);
            PresentApi.AddFriend(documents, OlvixApi.PlayerID);
            // The service has counted two friends, but the game does not learn of it and tells
            // nobody.
            line.Faults = call => call == "POST get_invitations.php" ? Fault.AnswerIsLost : Fault.None;
            await Assert.ThrowsAsync<ServiceException>(() => anna.Content.GetNewInvitedPlayerCount(told.Add));

            line.Faults = _ => Fault.None;
            PresentApi.AddFriend(documents, OlvixApi.PlayerID);
            // The first round repeats the lost 2, the second brings the friend who came since, and
            // the third finds nobody new. The call is awaited before told[^1] is read, so each
            // result is compared with what that same call told.
            for (var i = 0; i < 3; i++)
                Assert.Equal(await anna.Content.GetNewInvitedPlayerCount(told.Add), told[^1]);
        });
        Assert.Equal([2, 1, 0], told);
        anna.Content.InviteFriends();
        // The link leads to the line, because that is the address this traveller was given.
        Assert.EndsWith($" {line.Address}i/{OlvixApi.PlayerID}", Clipboard.Text);
    }

    /// <summary>
    /// Hands back the bundle as well, so that a test can tell a missing answer from one that pays
    /// nothing.
    /// </summary>
    static Task<RemoteJsonItemBundle> Redeem(Traveller traveller, string code) =>
        traveller.Content.ClaimCode(code, rewards => Purse += rewards.Items!.Sum(it => it.Amount));
}
