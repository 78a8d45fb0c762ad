namespace Wendlow.Server;

/// Wakes a team when its first real member comes, and lets it rest when the last one goes: nobody would see what it does.
sealed class TeamLife(Shelf<TeamMemory> memories, Population population, Agenda agenda, TeamGrowth growth, TeamTalk talk, TeamDice dice)
{
    public static void Begin(Documents documents, GameContent content, TeamServices services, Population population, Agenda agenda)
    {
        var memories = new Shelf<TeamMemory>(documents, TeamMemory.Collection);
        var mates = new Mates(services.Teams, population, agenda);
        var growth = new TeamGrowth(content, services, memories, population, mates, agenda);
        var talk = new TeamTalk(documents, content, services, memories, population, mates, agenda);
        var dice = new TeamDice(services, population, mates, agenda);
        var life = new TeamLife(memories, population, agenda, growth, talk, dice);
        services.Teams.Founded += (team, _) => life.Wake(team);
        services.Teams.Joined += (team, _) => life.Wake(team);
        services.Teams.Left += (team, _) =>
        {
            if (!population.HasRealMember(team))
                life.Rest(team.Id);
        };
        growth.Deserted += life.Rest;
        growth.Listen();
        talk.Listen();
        dice.Listen();
    }

    void Wake(Team team)
    {
        if (!population.HasRealMember(team) || memories.Get(team.Id) != null)
            return;
        memories.Put(team.Id, new());
        var luck = agenda.LuckFor("waking");
        growth.Start(team, luck);
        talk.Start(team, luck);
        dice.Start(team, luck);
    }

    void Rest(string team)
    {
        memories.Delete(team);
        // Who has asked to join still gets an answer, or takes the request back.
        agenda.Cancel(team, except: [Occasion.Acceptance, Occasion.Withdrawal]);
    }
}
