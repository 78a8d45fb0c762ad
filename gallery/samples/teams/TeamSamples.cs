/*
 * Builds two gallery samples of a team's activity log, one filled and one empty. Both go through
 * Activity, which nests the log in the team view and that in the tab, then gives them a made-up
 * team and the entries. The filled one mixes ordinary entries with awkward ones: a long name, size
 * markup in a name, and a type made by casting a number.
 */
using Wendlow;
using static Wendlow.TeamLogEntryData;

namespace Gallery.Samples;

static class TeamSamples
{
    public static Node2D TeamLog() => Activity(
    [
        Entry(LogEntryType.Joined, "Ada"),
        Entry(LogEntryType.Travelled, "Ada", new CityPayload { CityName = "Lisbon" }),
        Entry(LogEntryType.JobCompleted, "Maximiliana Featherstonehaugh", new JobPayload { CityName = "Istanbul", JobName = "Ferry captain" }),
        Entry(LogEntryType.LandmarkCompleted, "Łucja", new LandmarkPayload { CityName = "Paris", LandmarkName = "the Louvre" }),
        Entry(LogEntryType.CityKnowledgeGained, "Ben", new KnowledgePayload { CityName = "Rome", KnowledgeLevel = 2 }),
        Entry(LogEntryType.CityCompleted, "Ben", new CityPayload { CityName = "Rome" }),
        Entry(LogEntryType.Kicked, "<size=900%>Cem",
            new KickPayload { Reason = "Has not been seen for three weeks, and others are waiting for a seat in the team." }),
        Entry(LogEntryType.Left, "Dora"),
        Entry((LogEntryType)9, "Eli"),
    ]);

    public static Node2D TeamLogEmpty() => Activity([]);

    /// <summary>
    /// The payload stays null where an entry has only a name to tell, as for Joined and Left.
    /// </summary>
    static TeamLogEntryData Entry(LogEntryType type, string name, ILogPayload? payload = null) => new() { Type = type, PlayerName = name, Payload = payload };

    static TeamsTabView Activity(IReadOnlyList<TeamLogEntryData> entries)
    {
        var tab = new TeamsTabView();
        var screen = tab.Page.Add(new ActiveTeamView { BackButton = { Active = false } });
        var view = screen.Page.Add(new TeamActivityView());
        TeamBadges.Load();
        screen.ShowTeam(new() { Name = "The Night Owls", Members = 27, Score = 48_210 }, 30);
        screen.TabBarStateChanger.SetState(ActiveTeamView.ActiveTeamTabs.Competitions);
        // Off for the empty sample, on from the first entry.
        view.Toggles[1].On = entries.Count > 0;
        view.LogsScrollerPool.SetData(entries);
        return tab;
    }
}
