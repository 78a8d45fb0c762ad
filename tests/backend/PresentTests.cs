using Tests.Service;
using Wendlow;
using Wendlow.Server;

namespace Tests.Backend;

/// Codes and invitations pay once: never twice, and not never.
public class PresentTests
{
    [Fact]
    public async Task A_code_pays_once_even_when_its_answer_is_lost_or_it_is_sent_twice()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();

        anna.Loop.Run(async () =>
        {
            line.Faults = call => call == "POST get_code.php" ? Fault.AnswerIsLost : Fault.None;
            Assert.Null((await anna.Content.ClaimCode("BONVOYAGE")).Items);

            line.Faults = _ => Fault.None;
            var both = await Task.WhenAll(anna.Content.ClaimCode(" bonVoyage "), anna.Content.ClaimCode("BONVOYAGE"));
            Assert.Equal(25, Assert.Single(both[0].Items!).Amount);
            Assert.Empty(both[1].Items!);
            Assert.Empty((await anna.Content.ClaimCode("ABRACADABRA")).Items!);
        });
    }

    [Theory]
    [InlineData("2027-06-30T23:00Z", 499, true)]
    [InlineData("2027-07-01T00:00Z", 0, false)]
    [InlineData("2027-01-01T00:00Z", 500, false)]
    public async Task A_code_ends_with_its_last_day_or_its_last_use(string now, int uses, bool pays)
    {
        await using var world = await World.Start(documents => documents.Put("code_uses", "EARLYBIRD", new() { ["Uses"] = uses }));
        world.Clock.Offset = DateTimeOffset.Parse(now) - DateTimeOffset.UtcNow;
        using var anna = new Traveller(world).Start();

        anna.Loop.Run(async () => Assert.Equal(pays, (await anna.Content.ClaimCode("earlybird")).Items!.Count > 0));
    }

    [Fact]
    public async Task Every_friend_is_counted_once()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        using var documents = new Documents(world.Database);

        anna.Loop.Run(async () =>
        {
            PresentApi.AddFriend(documents, OlvixApi.PlayerID);
            PresentApi.AddFriend(documents, OlvixApi.PlayerID);
            line.Faults = call => call == "POST get_invitations.php" ? Fault.AnswerIsLost : Fault.None;
            await Assert.ThrowsAsync<ServiceException>(anna.Content.GetNewInvitedPlayerCount);

            line.Faults = _ => Fault.None;
            PresentApi.AddFriend(documents, OlvixApi.PlayerID);
            foreach (var count in new[] { 2, 1, 0 })
                Assert.Equal(count, await anna.Content.GetNewInvitedPlayerCount());
        });
        anna.Content.InviteFriends();
        Assert.EndsWith($" {line.Address}i/{OlvixApi.PlayerID}", Clipboard.Text);
    }
}
