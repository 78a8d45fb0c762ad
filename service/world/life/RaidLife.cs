/*
 * Runs raids between real players and persons, in both directions. Watch starts a chain of chances
 * for one player: TakeChance tries a raid if she is away and plans the next chance itself. Suffer
 * takes a real player's raid on a person and plans See, which settles it and may plan a revenge.
 * Chances and revenge both end in Raid, so the same limits hold for them. The acquaintances keep
 * who has raided her, and the truce is checked against that.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Persons raid a real player while she is away, and find out when she has raided them.
sealed class RaidLife
{
    const int MostWaiting = 2, Locals = 5;
    const long Absence = 30 * Minute, Truce = 3 * Day, LifebuoyGrowth = 8 * Hour;

    readonly Documents _documents;
    readonly GameContent _content;
    readonly Population _population;
    readonly Acquaintances _acquaintances;
    readonly Agenda _agenda;

    public RaidLife(Documents documents, GameContent content, Population population, Acquaintances acquaintances, Agenda agenda)
    {
        _documents = documents;
        _content = content;
        _population = population;
        _acquaintances = acquaintances;
        _agenda = agenda;
        agenda.On(Occasion.RaidChance, TakeChance, WhenOverdue.Resumed);
        agenda.On(Occasion.Revenge, (it, luck) => Raid(it.Player!, population.Among([it.Person!]), it.Due, luck));
        agenda.On(Occasion.RaidSeen, See, WhenOverdue.Kept);
        agenda.On(Occasion.LifebuoyGrown, (it, _) => AddLifebuoys(population.Get(it.Person!)!, 1), WhenOverdue.Kept);
    }

    int PointsNeeded => (int)_content.Settings["min_opponent_event_xp"];

    /// From now on persons may raid this player, after a first day in peace.
    public void Watch(string player) =>
        _agenda.Plan(new(_agenda.Now + Day + _agenda.LuckFor("peace").Between(0, 6 * Hour), Occasion.RaidChance, Player: player));

    /// A real player has made this raid.
    public void Suffer(JsonObject raid)
    {
        if (_population.Get(raid.Text("PlayerId")!) is not { } victim)
            return;
        var luck = _agenda.LuckFor(victim.Id);
        var due = Person.NextDaytime(_agenda.Now + luck.Between(2 * Hour, 10 * Hour), victim.Zone, luck);
        // `Detail` carries the raid's id, by which See finds the document again.
        _agenda.Plan(new(due, Occasion.RaidSeen, Person: victim.Id, Detail: raid.Text("_id")));
    }

    void TakeChance(Happening chance, Luck luck)
    {
        // Returning before the next plan ends the chain once the account is gone.
        if (_documents.Get(Accounts.Players, chance.Player!) is not { } player)
            return;
        // The later of the two times counts: with a chance due at 12:00, anything after 11:30
        // means she is present.
        var present = Math.Max(player.Number("LastSessionEnded"), player.Number("PlayerScoreTimestamp")) > chance.Due - Absence;
        if (!present)
            Raid(chance.Player!, _population.Shuffled(luck).Where(it => it.SessionAt(chance.Due) != null), chance.Due, luck);
        // Planned whether or not a raid came about. If she was present, the next try comes after 2
        // to 6 hours, otherwise after more than half a day and less than a whole one.
        _agenda.Plan(chance with { Due = chance.Due + (present ? luck.Between(2 * Hour, 6 * Hour) : luck.Between(12 * Hour + 1, Day - 1)) });
    }

    /// The first of these who may raids the player. They spare their team-mates.
    void Raid(string target, IEnumerable<Person> raiders, long time, Luck luck)
    {
        if (!(bool)_content.Settings["pvp_attack_enabled"] || _documents.Get(Accounts.Players, target) is not { } player)
            return;
        if (player.Whole("PlayerScore") < PointsNeeded || RaidApi.Waiting(_documents, target) >= MostWaiting)
            return;
        var known = _acquaintances.Get(target) ?? new();
        // Raids older than the truce drop out here, and the shorter list is stored only when a new
        // raid is made.
        var lately = known.Raiders.Where(it => it.Value > time - Truce).ToDictionary();
        var able = raiders.Where(it => !lately.ContainsKey(it.Id) && MayRaid(_population.Document(it)));
        // They stand below each other in the reports, and beside her when she strikes back.
        var faces = lately.Keys.Append(target).Select(_population.FaceOf).ToHashSet();
        // A face not yet among these is preferred, but someone with a familiar one still raids if
        // nobody else can.
        if ((able.FirstOrDefault(it => !faces.Contains(_population.FaceOf(it.Id))) ?? able.FirstOrDefault()) is not { } raider)
            return;
        lately[raider.Id] = time;
        _acquaintances.Put(target, known with { Raiders = lately });
        _population.Act(raider, time);
        RaidApi.Store(_documents, new(raider.Id, target, luck.Between(0, Locals - 1), CityOf(player), luck.Share()), time);

        bool MayRaid(JsonObject person) =>
            person.Whole("PlayerScore") >= PointsNeeded && (person.Text("TeamId") is not { Length: > 0 } team || team != player.Text("TeamId"));
    }

    /// <summary>
    /// Takes her current city if it is above 0, else the last completed board of her journey, else
    /// the first city: with CurrentCityId 0 and completed boards 3 and 7 it gives 7.
    /// </summary>
    int CityOf(JsonObject player) => player.Whole("CurrentCityId") is > 0 and var current ? current
        : (player["CurrentJourney"] as JsonObject)?["CompletedBoards"] is JsonArray and [.., JsonObject board] ? board.Whole("BoardId")
        : _content.Cities[0].Id;

    void See(Happening seen, Luck luck)
    {
        if (_documents.Get(RaidApi.Raids, seen.Detail!) is not { } raid)
            return;
        var victim = _population.Get(seen.Person!)!;
        _documents.Delete(RaidApi.Raids, seen.Detail!);
        _population.Act(victim, seen.Due);
        // A saved raid takes a lifebuoy from the victim, and one grows 8 hours after she has seen
        // the raid.
        if ((bool)raid["Saved"]!)
        {
            AddLifebuoys(victim, -1);
            _agenda.Plan(seen with { What = Occasion.LifebuoyGrown, Due = seen.Due + LifebuoyGrowth });
        }
        if (!luck.Chance(1 / 3.0))
            return;
        var due = Person.NextDaytime(seen.Due + luck.Between(Minute, 20 * Hour), victim.Zone, luck);
        _agenda.Plan(new(due, Occasion.Revenge, Person: victim.Id, Player: raid.Text("AttackerId")));
    }

    void AddLifebuoys(Person person, int amount) =>
        _population.Change(person, it => it["Lifebuoys"] = Math.Clamp(it.Whole("Lifebuoys") + amount, 0, Profiles.MostLifebuoys));
}
