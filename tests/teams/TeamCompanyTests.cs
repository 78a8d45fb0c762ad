/*
 * Founds an open team in a game with a fixed seed, lets an hour pass, and expects a join and a
 * message not her own.
 */
using LiveOps;

namespace Tests.Teamwork;

public sealed class TeamCompanyTests() : TeamPage(new(Seed: 7))
{
    [Fact]
    public void An_hour_after_the_founding_mates_have_come_and_spoken()
    {
        AdaFounds(open: true);
        OpenChat();
        LetPass(TimeSpan.FromHours(1));
        NextRefresh();
        Assert.Contains(Shown, it => it.MessageType == TeamChatMessageType.JoinedTeam);
        Assert.Contains(Shown, it => it is { MessageType: TeamChatMessageType.Message, MyMessage: false });
    }
}
