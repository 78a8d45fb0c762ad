using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Persons come to a real player's team, and their admins let real players in.
sealed class TeamGrowth(GameContent content, TeamServices services, Shelf<TeamMemory> memories, Population population, Mates mates, Agenda agenda)
{
    /// So many come together on the first day, the founder included: one more than the team's chest needs.
    const int FirstDaysSize = 6;

    /// Kept for her real friends.
    const int FreeSeats = 3;

    readonly Teams _teams = services.Teams;

    /// This team has no real member any more.
    public event Action<string>? Deserted;

    public void Listen()
    {
        agenda.On(Occasion.Growth, Grow, WhenOverdue.Resumed);
        agenda.On(Occasion.Acceptance, Decide, WhenOverdue.Kept);
        agenda.On(Occasion.Withdrawal, Withdraw, WhenOverdue.Kept);
        _teams.Asked += Consider;
        _teams.Left += (team, player) =>
        {
            if (population.Get(player) != null)
                _teams.SetTeamId(player, null);
            // A real leader may have left requests behind.
            else team.PendingPlayers.ForEach(it => Consider(team, it));
        };
    }

    public void Start(Team team, Luck luck) =>
        agenda.Plan(new(agenda.Now + (team.Members == 1 ? luck.Between(3 * Minute, 10 * Minute) : Pause(team, luck)), Occasion.Growth, team.Id));

    static long Pause(Team team, Luck luck) => team.Members < FirstDaysSize ? luck.Between(30 * Minute, 4 * Hour) : luck.Between(6 * Hour, 12 * Hour);

    void Grow(Happening growth, Luck luck)
    {
        // An account that is deleted leaves without a word.
        if (_teams.Get(growth.Team!) is not { } team || !population.HasRealMember(team))
        {
            Deserted?.Invoke(growth.Team!);
            return;
        }
        var memory = memories.Get(team.Id) ?? new();
        var wanted = team.Members < _teams.Seats - FreeSeats && population.Among(team.PendingPlayers).Count == 0;
        if (wanted && Applicant(team, memory, luck) is { } person)
        {
            memory.Applicants.Add(person.Id);
            memories.Put(team.Id, memory);
            population.Act(person, growth.Due);
            if (team.Public)
                Admit(team, person.Id, ChatKind.JoinedTeam, "");
            else if (_teams.Ask(team, person.Id))
                agenda.Plan(new(Person.NextDaytime(growth.Due + 2 * Day, person.Zone, luck), Occasion.Withdrawal, team.Id, person.Id));
        }
        agenda.Plan(growth with { Due = growth.Due + Pause(team, luck) });
    }

    /// Somebody who is playing now: if possible one who plays daily, and of these one from the team's country.
    Person? Applicant(Team team, TeamMemory memory, Luck luck)
    {
        var least = Math.Max(team.MinLevel, Profiles.Opens(content, "TeamsUnlock"));
        return population.Shuffled(luck).Where(it => it.SessionAt(agenda.Now) != null && !memory.Applicants.Contains(it.Id))
            .OrderBy(it => !it.IsRegular).ThenBy(it => it.Country != team.CreatorCountryCode)
            .FirstOrDefault(it => _teams.MembershipOf(it.Id) is { Team: null } standing && standing.Left != team.Id && _teams.ScoreOf(it.Id) >= least);
    }

    /// Where a real player leads, it is hers to decide.
    void Consider(Team team, string player)
    {
        if (team.Leader is { } leader && population.Get(leader) != null)
            mates.Plan(new(0, Occasion.Acceptance, team.Id, Player: player), population.Among(team.Admins), Minute, 15 * Minute);
    }

    void Decide(Happening request, Luck luck)
    {
        if (_teams.Get(request.Team!) is not { } team || !team.PendingPlayers.Contains(request.Player!))
            return;
        var admin = population.Get(request.Person!)!;
        population.Act(admin, request.Due);
        if (Admit(team, request.Player!, ChatKind.JoinRequestAccepted, admin.Name))
            return;
        _teams.Withdraw(team, request.Player!);
        _teams.SetTeamId(request.Player!, null);
    }

    void Withdraw(Happening withdrawal, Luck luck)
    {
        var person = population.Get(withdrawal.Person!)!;
        if (_teams.Get(withdrawal.Team!) is { } team && _teams.Withdraw(team, person.Id))
            population.Act(person, withdrawal.Due);
        if (_teams.MembershipOf(person.Id).Team == null)
            _teams.SetTeamId(person.Id, null);
    }

    /// With all that a game does after it: her points, the line in the chat and in the log.
    bool Admit(Team team, string player, ChatKind kind, string text)
    {
        if (!_teams.Admit(team, player))
            return false;
        var now = Time(agenda.Now);
        var points = Math.Min(_teams.ScoreOf(player), TeamApi.MostPoints);
        team.Score = int.CreateSaturating((long)team.Score + points);
        _teams.Credit(player, points);
        var name = services.Chat.Post(team, player, kind, text, now).Player.Name;
        _teams.Log(team, [new(TeamLogType.Joined, name, null, agenda.Now)], now);
        return true;
    }
}
