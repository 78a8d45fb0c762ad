namespace Wendlow.Server;

/// Makes up names that are not taken yet. None has a surname, so none is that of a real person.
sealed class Names(PopulationPlan plan, IEnumerable<string> taken)
{
    const string GivenByTheGame = "Trailmoor";

    /// How a surname begins, which is hardly ever X, Y or Z. An L makes other words of some names, and an I looks like one.
    static readonly char[] Initials = [.. "ABCDEFGHJKMNOPQRSTUVW"];

    readonly HashSet<string> _taken = new(taken, StringComparer.OrdinalIgnoreCase);

    public string ForPerson(string country, Luck luck)
    {
        if (luck.Chance(plan.UnnamedShare))
            return Free(_ => GivenByTheGame + luck.Between(1000, 9999));
        var given = plan.Regions.FirstOrDefault(region => region.Countries.Any(it => it.Code == country))?.Names;
        return Free(_ => given == null || luck.Chance(0.3) ? Nickname(luck) : Vary(luck.Pick(given), luck));
    }

    public string ForTeam(Luck luck) =>
        Free(tries => $"{luck.Pick(plan.TeamBeginnings)} {luck.Pick(plan.TeamEndings)}{(tries < 20 ? "" : $" {luck.Between(2, 99)}")}");

    string Nickname(Luck luck) => luck.Pick(plan.Moods) + luck.Pick(plan.Creatures) + (luck.Chance(0.2) ? luck.Between(1, 9).ToString() : "");

    string Vary(string name, Luck luck) => luck.Between(0, 5) switch
    {
        0 => name,
        1 => name + luck.Pick(Initials),
        // A year of birth.
        2 => name + luck.Between(55, 99),
        3 => name.ToLowerInvariant() + luck.Between(1, 999),
        4 => luck.Pick(plan.Moods) + name,
        _ => name + luck.Pick(plan.Creatures),
    };

    string Free(Func<int, string> draw)
    {
        for (var tries = 0; ; tries++)
            // A world can have more people than there are names.
            if (draw(tries) + (tries < 100 ? "" : tries) is var name && _taken.Add(name))
                return name;
    }
}
