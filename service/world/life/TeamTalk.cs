/*
 * Gives persons their lines in the team chat. Start fills in past talk and plans the first turns
 * of two routines, small talk and shared pass rewards; events of teams and gifts plan the rest as
 * reactions. Spoken lines pass through Say, which picks one that the team has not heard lately,
 * records it in the team's memory and posts it. That memory must exist before Start is called, or
 * Say stays silent.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// What simulated mates say. They greet, cheer and thank, but never answer what a player writes: they would talk past her.
sealed class TeamTalk(
    Documents documents, GameContent content, TeamServices services, Shelf<TeamMemory> memories, Population population, Mates mates, Agenda agenda)
{
    const long ShortestSilence = 130 * Minute, LongestSilence = 190 * Minute, RememberedPast = 7 * Day;
    const long SoonestPass = 5 * Day, LatestPass = 9 * Day + 12 * Hour;

    public void Listen()
    {
        mates.OnRoutine(Occasion.SmallTalk, ShortestSilence, LongestSilence, Playing, (team, person, luck) => Chat(team, person, agenda.Now, luck));
        mates.OnRoutine(Occasion.PassReward, SoonestPass, LatestPass, Playing, SharePass);
        Answer(Occasion.Hello, it => it.Hellos);
        Answer(Occasion.Greeting, it => it.Greetings);
        Answer(Occasion.Cheer, it => it.Cheers);
        Answer(Occasion.Thanks, it => it.Thanks);
        services.Teams.Joined += (team, player) =>
        {
            // TeamLife subscribes to Joined before this handler and stores the memory there, so
            // the first real member to join is greeted too.
            if (memories.Get(team.Id) == null)
                return;
            // A person who is the first to join a lone real player has no mate to greet her, so
            // she says hello to the leader herself.
            if (team.Members == 2 && mates.Of(team) is [var first] && first.Id == player)
                mates.Plan(new(0, Occasion.Hello, team.Id, Player: team.Leader), [first], Minute, 5 * Minute);
            else
                mates.Plan(new(0, Occasion.Greeting, team.Id, Player: player), mates.Of(team).Where(it => it.Id != player), 2 * Minute, 15 * Minute);
        };
        services.Teams.Logged += (team, entry) =>
        {
            if (entry is not { Type: TeamLogType.CityCompleted, Payload.CityName: { } city })
                return;
            // The log entry gives only a name, so it is matched against the real members; a
            // person's city brings no cheer.
            if (team.Players.Find(it => population.Get(it) == null && NameOf(it) == entry.PlayerName) is { } player)
                mates.Plan(new(0, Occasion.Cheer, team.Id, Player: player, Detail: city), mates.Of(team), 2 * Minute, 55 * Minute);
        };
        // When the receiver is a real player, Among gives nobody and no thanks are planned.
        services.Gifts.Sent += (team, gift) =>
            mates.Plan(new(0, Occasion.Thanks, team.Id, Player: gift.SenderId), population.Among([gift.ReceiverId]), Minute, 40 * Minute);
    }

    /// A team that was there before its first real member has lines in its chat from that time.
    public void Start(Team team, Luck luck)
    {
        var now = agenda.Now;
        var past = mates.Of(team)
            .SelectMany(person => person.Sessions(now - RememberedPast, now).Where(it => it.End < now).Select(it => (person, it))).ToList();
        // Picking from an empty list would throw, hence 0 without past sessions. With 30 drawn and
        // 12 messages on the page, 18 are added.
        var missing = past.Count == 0 ? 0 : luck.Between(20, 39) - services.Chat.Page(team.Id, Time(now)).Count(it => it.Kind == ChatKind.Message);
        var lines = Enumerable.Range(0, Math.Max(missing, 0)).Select(_ => luck.Pick(past))
            .Select(at => (at.person, Time: luck.Between(at.it.Start, at.it.End - 1)));
        // Oldest first, so that Say's memory of recent lines follows the order in the chat.
        foreach (var (person, time) in lines.OrderBy(it => it.Time))
            Chat(team, person, time, luck);
        agenda.Plan(new(now + luck.Between(30 * Minute, ShortestSilence), Occasion.SmallTalk, team.Id));
        agenda.Plan(new(now + luck.Between(SoonestPass, LatestPass), Occasion.PassReward, team.Id));
    }

    /// Those who are playing anyway: nobody opens the game only for small talk.
    IEnumerable<Person> Playing(Team team) => mates.Of(team).Where(it => it.SessionAt(agenda.Now) != null);

    string? NameOf(string player) => documents.Get(Accounts.Players, player)?.Text("Username");

    void Answer(Occasion what, Func<ChatLines, IReadOnlyList<string>> lines) => mates.OnReaction(what, (team, person, answer, luck) =>
    {
        // Dropped if the player has left meanwhile. `$city` is replaced first, so a player's name
        // that contains it stays as it is.
        if (team.Players.Contains(answer.Player!) && NameOf(answer.Player!) is { } name)
            Say(team, person, lines, line => line.Replace("$city", answer.Detail).Replace("$name", name), answer.Due, luck);
    });

    void Chat(Team team, Person person, long time, Luck luck)
    {
        var city = content.CityOf(population.Document(person).Whole("CurrentCityId")) ?? content.Cities[0];
        Say(team, person, it => it.Talk, line => line.Replace("$city", city.Name), time, luck);
    }

    /// Says nothing rather than repeat what has just been said.
    void Say(Team team, Person person, Func<ChatLines, IReadOnlyList<string>> lines, Func<string, string> fill, long time, Luck luck)
    {
        if (memories.Get(team.Id) is not { } memory)
            return;
        // Compared before the names are filled in, so a line counts as said even if it named
        // another player or city.
        if (lines(content.ChatIn(team.CreatorCountryCode)).Except(memory.Said).ToList() is not { Count: > 0 } fresh)
            return;
        var line = luck.Pick(fresh);
        memory.Said.Add(line);
        // Only one line is added per call, so removing one keeps the limit.
        if (memory.Said.Count > ChatLines.Remembered)
            memory.Said.RemoveAt(0);
        memories.Put(team.Id, memory);
        services.Chat.Post(team, person.Id, ChatKind.Message, Texts.Clean(fill(line), ChatApi.LongestText), Time(time));
    }

    void SharePass(Team team, Person person, Luck luck)
    {
        population.Change(person, it => Profiles.BuyPass(it, agenda.Now));
        services.Chat.Post(team, person.Id, ChatKind.PassReward, "", Time(agenda.Now));
    }
}
