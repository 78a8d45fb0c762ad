/*
 * Checks how simulated players treat a real one in their team: when they join, ask, talk, give and
 * thank, and when they stop. The tests act for Her through Teams, Chat and Gifts inside Do, then
 * pass time and read the team, its messages or the stored agenda. Many look twice, just before the
 * earliest moment for a reaction and again after the latest. SaidToHer is the common way to pass
 * time and gather the messages that name her.
 */
using Wendlow.Server;
using static Tests.Service.Neighbourhood;
using static Wendlow.Server.Seconds;

namespace Tests.Service;

/// What the simulated players do in the team of a real one.
public sealed class SimulatedMatesTests : IDisposable
{
    readonly Neighbourhood _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Her_open_team_has_five_to_eight_more_after_its_first_day()
    {
        _world.Found(open: true);
        _world.Pass(3 * Minute - 1);
        Assert.Equal(1, _world.HerTeam.Members);
        // Exactly ten minutes after the founding, so the first arrival falls between the third and
        // the tenth minute.
        _world.Pass(7 * Minute + 1);
        Assert.Equal(2, _world.HerTeam.Members);
        _world.Pass(Day - 10 * Minute);
        var team = _world.HerTeam;
        Assert.InRange(team.Members, 6, 9);
        Assert.Equal(team.Players.Sum(_world.Teams.ScoreOf), team.Score);
        // She founded the team and did not join it, so there is one message fewer than there are
        // members.
        Assert.Equal(team.Members - 1, _world.Messages.Count(it => it.Kind == ChatKind.JoinedTeam));
        // ToDictionary throws on a repeated key, so this also proves that nobody has joined twice.
        var arrivals = team.TeamLogEntries.Where(it => it.Type == TeamLogType.Joined).ToDictionary(it => it.PlayerName!, it => it.TimeStamp);
        Assert.Equal(team.Members - 1, arrivals.Count);
        // No deed may be older than its player's arrival. For a name without an arrival, such as
        // hers, the lower bound is 0.
        Assert.All(team.TeamLogEntries, deed => Assert.InRange(deed.TimeStamp, arrivals.GetValueOrDefault(deed.PlayerName!), _world.Now));
    }

    [Fact]
    public void Her_closed_team_is_asked_by_one_at_a_time_who_does_not_come_back()
    {
        _world.Found(open: false);
        _world.Pass(Day);
        var first = Assert.Single(_world.HerTeam.PendingPlayers);
        _world.Pass(2 * Day);
        // The first has given up and another has asked in his place; he must also be free of a
        // team again.
        Assert.NotEqual(first, Assert.Single(_world.HerTeam.PendingPlayers));
        Assert.Null(_world.Document(first).Text("TeamId"));
    }

    [Fact]
    public void An_admin_lets_her_in_and_there_has_been_talk_before_her()
    {
        // A closed team whose leader is online for more than another hour, so that somebody is
        // there to answer within the quarter.
        var team = _world.Teams.All().First(it => !it.Public && _world.Person(it.Leader!).SessionAt(_world.Now)?.End > _world.Now + Hour);
        _world.Do(() => _world.Teams.Ask(team, Her));
        _world.Pass(59);
        // HerTeam is already the team she has asked, though she is not yet among its players.
        Assert.DoesNotContain(Her, _world.HerTeam.Players);
        _world.Pass(14 * Minute + 1);
        Assert.Contains(Her, _world.HerTeam.Players);
        Assert.InRange(_world.Messages.Count(it => it.Created < Beginning), 20, 40);
        Assert.Contains(_world.Messages, it => it is { Kind: ChatKind.JoinRequestAccepted, PlayerId: Her });
    }

    [Fact]
    public void Mates_greet_cheer_give_and_thank_but_answer_no_words()
    {
        _world.JoinTeam();
        Assert.Single(SaidToHer(15 * Minute));

        // The question does not contain her name, so SaidToHer would not count it as an answer to
        // itself.
        _world.Do(() => _world.Chat.Post(_world.HerTeam, Her, ChatKind.Message, "Who of you has been to Rome?", _world.GetUtcNow()));
        Assert.Empty(SaidToHer(Hour));

        _world.Do(() => _world.Teams.Log(_world.HerTeam, [new(TeamLogType.CityCompleted, HerName, new("City", "Rome"), _world.Now)], _world.GetUtcNow()));
        Assert.Single(SaidToHer(Hour));

        // Messages run from the oldest to the newest, so this is the latest request, and it comes
        // from a mate because she has made none so far.
        var request = _world.Messages.Last(it => it.Kind == ChatKind.Request);
        Assert.InRange(request.Collectables.Count, 0, 2);
        _world.Do(() => _world.Gifts.Send(Her, request.PlayerId, _world.GetUtcNow()));
        Assert.Equal(request.PlayerId, Assert.Single(SaidToHer(40 * Minute)).PlayerId);

        // The variable now holds her own request. Nothing arrives in the first 59 seconds, and
        // after 40 minutes in all there are two to five gifts.
        _world.Do(() => request = _world.Chat.Post(_world.HerTeam, Her, ChatKind.Request, "", _world.GetUtcNow()));
        _world.Pass(59);
        Assert.Empty(_world.Gifts.WaitingFor(Her));
        _world.Pass(39 * Minute + 1);
        Assert.InRange(_world.Gifts.WaitingFor(Her).Count, 2, 5);
        // The request lists its givers in the same order as the gifts that wait for her.
        Assert.Equal(_world.Chat.Get(request.Id)!.Collectables, _world.Gifts.WaitingFor(Her).Select(it => it.SenderId));
    }

    [Fact]
    public void After_a_holiday_only_the_last_days_have_happened_and_a_team_that_she_has_left_rests()
    {
        _world.JoinTeam();
        _world.Pass(30 * Day);
        var since = _world.Messages.FindAll(it => it.Created > Beginning);
        Assert.InRange(since.Count, 10, 49);
        // Of thirty days in one step, the three last alone have left messages.
        Assert.All(since, it => Assert.True(it.Created >= _world.Now - 3 * Day));
        var deeds = _world.HerTeam.TeamLogEntries.FindAll(it => it.Type is TeamLogType.JobCompleted or TeamLogType.LandmarkCompleted);
        Assert.NotEmpty(deeds);
        Assert.Distinct(deeds.Select(it => (it.PlayerName, it.Payload)));

        // Kept before she leaves, since HerTeam follows her and not the team.
        var team = _world.HerTeam;
        var left = _world.Now;
        _world.Do(() => _world.Teams.Remove(team, Her, _world.GetUtcNow()));
        _world.Pass(Day);
        Assert.True(_world.Chat.Page(team.Id, _world.GetUtcNow())[0].Created <= left);
    }

    [Fact]
    public void A_team_comes_to_rest_when_her_account_is_deleted()
    {
        _world.JoinTeam();
        Assert.True(new AccountDeletion(_world.Documents, _world).Delete(Her, Device));
        _world.Pass(2 * Day);
        // She was the world's one real player, so both collections must be empty, not merely free
        // of her entries.
        Assert.Empty(_world.All(Agenda.Collection));
        Assert.Empty(_world.All(TeamMemory.Collection));
    }

    [Fact]
    public void Requests_that_are_taken_back_without_end_leave_little_to_do()
    {
        _world.JoinTeam();
        var before = _world.All(Agenda.Collection).Count;
        // Each request is posted and deleted in one change and the clock stands still, so no task
        // falls due meanwhile. Sixty requests leave 40 new tasks, which shows that the number
        // stops growing.
        for (var i = 0; i < 60; i++)
            _world.Do(() => _world.Chat.Delete(_world.Chat.Post(_world.HerTeam, Her, ChatKind.Request, "", _world.GetUtcNow()).Id));
        Assert.Equal(before + 40, _world.All(Agenda.Collection).Count);
    }

    List<ChatMessage> SaidToHer(long within)
    {
        var from = _world.Now;
        _world.Pass(within);
        var said = _world.Messages.FindAll(it => it.Created >= from && it.Text.Contains(HerName));
        // Nobody reacts faster than a person could type: 40 seconds must lie between the start of
        // the wait and each message.
        Assert.All(said, it => Assert.True(it.Created >= from + 40));
        return said;
    }
}
