using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Finds who of a team's simulated members does a thing, and when.
sealed class Mates(Teams teams, Population population, Agenda agenda)
{
    public List<Person> Of(Team team) => population.Among(team.Players);

    /// When each could do it, `least` from now or later. All who can within `most` are equal; of those, whoever is playing anyway comes first.
    public List<(Person Person, long Time)> Soonest(IEnumerable<Person> persons, long least, long most, Luck luck)
    {
        var wanted = persons.Select(it => (Person: it, Time: it.NextReachable(agenda.Now + luck.Between(least, most), luck)));
        return [.. luck.Shuffled(wanted).OrderBy(it => Math.Max(it.Time, agenda.Now + most)).ThenBy(it => it.Person.SessionAt(it.Time) == null)];
    }

    /// Lets the soonest of them react. Who that is and when it happens is filled in here.
    public void Plan(Happening reaction, IEnumerable<Person> persons, long least, long most)
    {
        if (Soonest(persons, least, most, agenda.LuckFor($"{reaction.What}")) is [var (person, time), ..])
            agenda.React(reaction with { Due = time, Person = person.Id });
    }

    /// For a planned reaction, which falls away when its person has left the team.
    public void OnReaction(Occasion what, Action<Team, Person, Happening, Luck> react) => agenda.On(what, (happening, luck) =>
    {
        if (teams.Get(happening.Team!) is not { } team || !team.Players.Contains(happening.Person!))
            return;
        var person = population.Get(happening.Person!)!;
        population.Act(person, happening.Due);
        react(team, person, happening, luck);
    });

    /// For what one of `who` does again and again. It waits while they all sleep.
    public void OnRoutine(Occasion what, long least, long most, Func<Team, IEnumerable<Person>> who, Action<Team, Person, Luck> act)
    {
        agenda.On(what, Take, WhenOverdue.Resumed);

        void Take(Happening turn, Luck luck)
        {
            if (teams.Get(turn.Team!) is not { } team)
                return;
            if (Soonest(who(team), 0, 0, luck) is [var (person, time), ..] && time == turn.Due)
            {
                population.Act(person, time);
                act(team, person, luck);
                agenda.Plan(turn with { Due = time + luck.Between(least, most) });
            }
            else agenda.Plan(turn with { Due = turn.Due + luck.Between(20 * Minute, Hour) });
        }
    }
}
