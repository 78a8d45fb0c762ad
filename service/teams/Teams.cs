using System.Security.Cryptography;

namespace Wendlow.Server;

/// Keeps the teams, and sees to it that nobody is in two. It does not ask who wants a change: real and simulated players both come here.
/// Call it inside a transaction. Every change is made to the record that is handed in, and stored.
sealed class Teams(Documents documents)
{
    public const string Collection = "teams";

    public const string TagLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    public const int TagLength = 6;

    const int Page = 500;

    /// Players of one guest's machine, in all teams and in one: enough for a family.
    const int MostOfAGuest = 8, MostInATeam = 6;

    readonly Shelf<Team> _teams = new(documents, Collection);
    readonly Shelf<Membership> _memberships = new(documents, Membership.Collection);

    /// Told with the team and the player, after the change is stored.
    public event Action<Team, string>? Founded, Joined, Asked, Left;

    public event Action<Team, TeamLogEntry>? Logged;

    public int Seats { get; init; } = int.MaxValue;

    public static int SeatsIn(GameContent content) => (int)content.Settings["teams_max_players"];

    public Team? Get(string id) => _teams.Get(id);

    public void Save(Team team) => _teams.Put(team.Id, team);

    /// The team that she belongs to or waits for. What her own document says proves nothing.
    public Team? Of(string player) => MembershipOf(player).Team is { } id ? Get(id) : null;

    public Membership MembershipOf(string player) => _memberships.Get(player) ?? new();

    public void NoteReward(string player, DateTimeOffset now) => _memberships.Put(player, MembershipOf(player) with { RewardedAt = now });

    public void NotePassReward(string player, DateTimeOffset now) => _memberships.Put(player, MembershipOf(player) with { PassRewardedAt = now });

    /// She has told the chat that she has left, which is possible only once.
    public void NoteFarewell(string player) => _memberships.Put(player, MembershipOf(player) with { LeftAt = default });

    /// From now on it is counted what she brings her team. A game can write any score into its document, so that says nothing.
    public void BeginCounting(string player, string machine) =>
        _memberships.Put(player, MembershipOf(player) with { Brought = 0, Counted = 0, Machine = machine });

    /// False when a guest's machine has so many players in this team, or in all of them, that others would be kept out or kept waiting.
    public bool HasRoomFor(string machine, Team? team = null)
    {
        if (machine == Settings.ThisMachine)
            return true;
        var hers = new Search(Membership.Collection);
        hers.Is(nameof(Membership.Machine), machine);
        hers.Has(nameof(Membership.Team));
        var teams = _memberships.Find(hers).ConvertAll(it => it.Team);
        return teams.Count < MostOfAGuest && teams.Count(it => it == team?.Id) < MostInATeam;
    }

    /// Notes what she has brought, for the day when she leaves. It leaves the team's own score as it is.
    public void Credit(string player, int points)
    {
        if (MembershipOf(player) is { Brought: { } brought } membership)
            _memberships.Put(player, membership with { Brought = brought + points });
    }

    /// How many of these points have been counted already. The game says how many it had sent before: fewer than came here,
    /// when an answer was lost, or when the game has crashed and earns its last points once more.
    public int CountedBeyond(int sent, string player, int points)
    {
        var membership = MembershipOf(player);
        _memberships.Put(player, membership with { Counted = Math.Max(membership.Counted, (long)sent + points) });
        return (int)Math.Clamp(membership.Counted - sent, 0, points);
    }

    public IEnumerable<Team> All()
    {
        for (var skip = 0; ; skip += Page)
        {
            var search = new Search(Collection) { Skip = skip, Limit = Page };
            search.SortBy("_id", descending: false);
            var page = _teams.Find(search);
            foreach (var team in page)
                yield return team;
            if (page.Count < Page)
                yield break;
        }
    }

    /// Stores a new team with these settings, led by its only member. An id and a tag are drawn unless it has usable ones.
    public bool Found(Team team, string leader, DateTimeOffset now)
    {
        if (Of(leader) != null)
            return false;
        if (team.Id == "")
            team.Id = Accounts.NewId();
        while (!IsFreeTag(team.TeamTag))
            team.TeamTag = NewTag();
        team.Players = [leader];
        team.Admins = [leader];
        team.Founded = now.ToUnixTimeSeconds();
        team.Raise(ScoreOf(leader), 0, 0, now);
        Enter(team, leader);
        Founded?.Invoke(team, leader);
        return true;
    }

    /// Stores a team that comes with all its members, none of whom has had a team. Their documents name it already.
    public void Establish(Team team)
    {
        foreach (var player in team.Players)
            _memberships.Put(player, new(team.Id));
        Save(team);
    }

    /// Makes her a member, which ends her waiting. Her points are not added here: a game sends them itself.
    public bool Admit(Team team, string player)
    {
        if (team.Members >= Seats || team.Players.Contains(player))
            return false;
        if (!team.PendingPlayers.Remove(player) && Of(player) != null)
            return false;
        team.Players.Add(player);
        Enter(team, player);
        Joined?.Invoke(team, player);
        return true;
    }

    public bool Ask(Team team, string player)
    {
        if (team.Public || Of(player) != null)
            return false;
        team.PendingPlayers.Add(player);
        Enter(team, player);
        Asked?.Invoke(team, player);
        return true;
    }

    /// Her request is taken back or declined.
    public bool Withdraw(Team team, string player)
    {
        if (!team.PendingPlayers.Remove(player))
            return false;
        Release(player);
        Save(team);
        return true;
    }

    public bool Promote(Team team, string player)
    {
        if (!team.Players.Contains(player) || team.Admins.Contains(player))
            return false;
        team.Admins.Add(player);
        Save(team);
        return true;
    }

    /// A team is never without a leader: the last admin hands over to whoever has been there longest, and stays if she is alone.
    public bool Demote(Team team, string player)
    {
        if (team.Members == 1 || !team.Admins.Remove(player))
            return false;
        if (team.Admins.Count == 0)
            team.Admins.Add(team.Players.First(it => it != player));
        Save(team);
        return true;
    }

    /// She leaves or is thrown out, and her points go with her. Her document still names the team: that is how her game learns of it.
    public bool Remove(Team team, string player, DateTimeOffset now)
    {
        if (!team.Players.Contains(player))
            return false;
        // The last admin hands over. Where there is nobody else this is refused, and the team dissolves below.
        Demote(team, player);
        team.Players.Remove(player);
        var points = (int)Math.Min(ScoreOf(player), MembershipOf(player).Brought ?? int.MaxValue);
        team.Score = Math.Max(team.Score - points, 0);
        _memberships.Put(player, MembershipOf(player) with { Team = null, Left = team.Id, LeftAt = now });
        if (team.Members > 0)
            Save(team);
        else Dissolve(team);
        Left?.Invoke(team, player);
        return true;
    }

    public void Log(Team team, IEnumerable<TeamLogEntry> entries, DateTimeOffset now)
    {
        var added = team.AddToLog(entries, now);
        Save(team);
        foreach (var entry in added)
            Logged?.Invoke(team, entry);
    }

    /// Closes the week and the month of all teams at once, or Monday's lists would hold only those that have scored already.
    public void RollPeriods(DateTimeOffset now)
    {
        foreach (var team in All().Where(it => it.RollPeriods(now)))
            Save(team);
    }

    public void SetTeamId(string player, string? team)
    {
        if (documents.Get(Accounts.Players, player) is not { } document)
            return;
        document["TeamId"] = team;
        documents.Put(Accounts.Players, player, document);
    }

    /// Her account is deleted. Call it while her document is still there.
    public void Forget(string player)
    {
        if (Of(player) is { } team && !Withdraw(team, player))
            Remove(team, player, default);
        _memberships.Delete(player);
        new Chat(documents).Forget(player);
        Gifts.Forget(documents, player);
    }

    public int ScoreOf(string player) => Math.Max(ChatPlayer.Number<int>(documents.Get(Accounts.Players, player)?["PlayerScore"]), 0);

    static string NewTag()
    {
        var letters = TagLetters.ToCharArray();
        RandomNumberGenerator.Shuffle(letters.AsSpan());
        return new(letters, 0, TagLength);
    }

    bool IsFreeTag(string tag)
    {
        if (tag.Length != TagLength || !tag.All(char.IsAsciiLetterOrDigit))
            return false;
        var search = new Search(Collection);
        search.Is(nameof(Team.TeamTag), tag);
        return documents.Count(search) == 0;
    }

    // A game that is closed before its next save must find its team again: she could join no other.
    void Enter(Team team, string player)
    {
        _memberships.Put(player, MembershipOf(player) with { Team = team.Id });
        SetTeamId(player, team.Id);
        Save(team);
    }

    void Release(string player) => _memberships.Put(player, MembershipOf(player) with { Team = null });

    void Dissolve(Team team)
    {
        team.PendingPlayers.ForEach(Release);
        _teams.Delete(team.Id);
        new Chat(documents).Clear(team.Id);
        // Nobody is shown its places any more.
        var groups = new EventGroups(documents);
        groups.RowsOf(team.Id).ForEach(groups.Remove);
    }
}

/// Where a player stands with teams, stored under her id. It never leaves the service.
/// `Brought` is the most that she takes along when she goes; it is not counted for those whom the service plays itself.
sealed record Membership(
    string? Team = null, string? Left = null, DateTimeOffset LeftAt = default, DateTimeOffset RewardedAt = default, long? Brought = null,
    DateTimeOffset PassRewardedAt = default, long Counted = 0, string? Machine = null)
{
    public const string Collection = "memberships";
}
