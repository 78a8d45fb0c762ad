/*
 * Builds a menu section for the neighbours' event and one for each weekly event. A press works out
 * the event anew from the assumed backend time, sends one request about it and, unless that is
 * refused, fetches the standings. The outcome goes into a text that the section's label reads
 * whenever it is drawn up.
 */
namespace Wendlow;

/// Joins any event, scores in it and shows what the service answers, past all screens and locks. The clock's tab opens those that are closed.
public sealed class EventsDevMenuTab : DevMenuTabController
{
    const int Points = 5;

    public IReadOnlyList<WeeklyEvent> Events { get; set; } = [];

    public override List<DevMenuItem> CreateContent() =>
        [Section("Neighbours", WendlowUserDataManager.GetCurrentCityGameEvent, () => "Always open"), .. Events.Select(Section)];

    static TimedFeatureSchedule ScheduleOf(WeeklyEvent weekly) => weekly.ScheduleAt(OlvixApi.AssumedBackendTime);

    static GameEvent EventOf(WeeklyEvent weekly)
    {
        var id = ScheduleOf(weekly).GetId(OlvixApi.AssumedBackendTime);
        // Mixes the team into the id, so that two teams with the same schedule get different
        // chests.
        if (weekly.Kind == EventKind.Chest)
            id ^= (WendlowUserDataManager.GetTeamId() ?? "").GetSHA256HashCode();
        // A chest has no case of its own and comes out as a PVP event with the group size of its
        // week.
        return weekly.Kind switch
        {
            EventKind.Solo => new SoloGameEvent { Id = id },
            EventKind.TeamRace => new TeamGameEvent { Id = id, GroupSize = weekly.GroupSize },
            _ => new GameEvent { Id = id, GroupSize = weekly.GroupSize, Type = EventType.PVP },
        };
    }

    /// <summary>
    /// Reads the clock once, so that the test and the hour shown belong to the same moment.
    /// </summary>
    static string Hours(IPeriodConfig period) => OlvixApi.AssumedBackendTime is var now && period.IsActive(now)
        ? $"Open until {period.EndTime(now):ddd HH:mm} UTC"
        : $"Opens {period.StartTime(now):ddd HH:mm} UTC";

    static async Task<string> Standings(GameEvent gameEvent)
    {
        // Teams and players come as different classes, and the name sits in `Name` for one and in
        // `Username` for the other. Both become the same pair here.
        var rows = gameEvent.Type == EventType.Team
            ? (await gameEvent.GetGameEventPlayers<WendlowEventTeamUserData>())?.Select(team => (team.Name, team.Score))
            : (await gameEvent.GetGameEventPlayers<WendlowEventUserData>())?.Select(player => (Name: player.Username, player.Score));
        // The rank is the place in the answer, which is not sorted here: a nameless third row with
        // 40 points reads "3. No name: 40".
        return rows == null ? "No standings" : string.Join("\n", rows.Select((row, i) => $"{i + 1}. {row.Name?.Replace("<", "") ?? "No name"}: {row.Score}"));
    }

    DevMenuItem Section(WeeklyEvent weekly) => Section(weekly.Name.Replace("EventContent", ""), () => EventOf(weekly), () => Hours(ScheduleOf(weekly)));

    /// <summary>
    /// `current` and `hours` are functions because the menu may stay open while the clock is moved:
    /// each press and each redraw then takes the period of that moment.
    /// </summary>
    DevMenuItem Section(string title, Func<GameEvent> current, Func<string> hours)
    {
        var answer = "";
        var state = new DevMenuLabelItem(() => $"{hours()}, {(current().IsJoined() ? "joined" : "not joined")}\n{answer}".Trim(), () => 36);
        return new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Vertical, new DevMenuHeaderItem(title),
            new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal,
                Button("Join", it => it.Join()),
                Button($"+{Points}", it => it.IncreaseScore(Points)),
                Button("Show", _ => Task.FromResult(true)),
                Button("Leave", it => it.Leave())),
            state);

        DevMenuItem Button(string label, Func<GameEvent, Task<bool>> ask) => new DevMenuButtonItem(() => Ask(ask).Forget(), label);

        async Task Ask(Func<GameEvent, Task<bool>> ask)
        {
            // "Show" asks for nothing and reports success, which leads straight to the standings.
            // The event is worked out again after the request.
            answer = await ask(current()) ? await Standings(current()) : "Refused";
            state.SetDirty(true);
            TabData?.Refresh();
        }
    }
}
