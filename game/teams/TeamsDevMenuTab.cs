/*
 * Lets a developer act as a team member from a menu of buttons and two input fields, and prints
 * the outcome in a label below them. Each action is a function that returns a line of text, and Do
 * runs it between two refreshes of the team. Do keeps that line in _answer and the newest messages
 * in _chat, and the label puts both together with the player's standing. The actions call the real
 * service and wallet, so what they change stays changed.
 */
using static Vistrel.DevMenuLayoutItem;
using static Wendlow.TeamCalls;

namespace Wendlow;

/// Does what a member of a team can do, and shows what the service answers.
public sealed class TeamsDevMenuTab : DevMenuTabController
{
    const int ShownRows = 8;

    readonly DevMenuLabelItem _report;
    string _answer = "", _chat = "";

    /// <summary>
    /// The label gets a function, so it reads the fields anew whenever it asks for its text. Trim
    /// takes off the blank lines that empty parts leave: without a team, an answer or a chat, only
    /// "No team" remains.
    /// </summary>
    public TeamsDevMenuTab() => _report = new(() => $"{Standing}\n\n{_answer}\n\n{_chat}".Trim(), () => DevMenuLabelItem.SmallSize * 1.4f);

    /// A gift is worth one of these.
    public IItemFactory Gift { get; set; } = null!;

    /// <summary>
    /// A pending request is asked about first, because MyTeam can be set while the player only
    /// waits to be let in.
    /// </summary>
    static string Standing => Teams.MyTeam is not { } team ? "No team"
        : $"{(Teams.PendingRequest ? "Waiting for" : Teams.IsAdmin ? "Admin of" : "Member of")} {Describe(team)}";

    public override List<DevMenuItem> CreateContent() =>
    [
        new DevMenuLayoutItem(LayoutType.Grid,
            Button("Found a team", Found),
            Button("Join a team", async () => await Join((await Teams.GetTeams()).FirstOrDefault())),
            Button("Leave", Leave),
            Button("Let the next in", LetIn),
            Button("Ask for dice", () => Say(TeamChatMessageType.Request, "")),
            Button("Send dice", Help),
            Button("Collect dice", Collect),
            Button("Team ranking", async () => Lines((await Teams.GetRankedTeams(false, TopListPeriodType.Weekly, 0, ShownRows))?.Select(Describe))),
            Button("Team log", () => Task.FromResult(Lines(Teams.MyTeam?.TeamLogEntries.TakeLast(ShownRows).Select(Words)))),
            Button("Refresh", () => Task.FromResult(""))),
        new DevMenuHeaderItem("Join by name"),
        new DevMenuInputItem(name => Do(async () => await Join((await Teams.FindTeamsByName(name))?.FirstOrDefault())).Forget(), null),
        new DevMenuHeaderItem("Say in the chat"),
        new DevMenuInputItem(text => Do(() => Say(TeamChatMessageType.Message, text)).Forget(), null),
        _report,
    ];

    static string Describe(WendlowTeamData team) => $"{team.Name} ({team.TeamTag}): {team.Members} members, {team.Score} points, {team.WeeklyScore} this week";

    static string Describe(TeamChatMessage message) => $"{message.Player?.Name}: " + message.MessageType switch
    {
        TeamChatMessageType.Message => message.Message,
        TeamChatMessageType.Request => $"asks for dice, {message.ContributedCount} sent",
        var other => other.ToString(),
    };

    // The menu's letters have no pictographs.
    static string Words(TeamLogEntryData entry) => entry.GetMessage().Split(' ', 2)[1].TrimStart('→', ' ');

    /// <summary>
    /// Null stands for a refusal by the service, while an empty list gives an empty text.
    /// </summary>
    static string Lines(IEnumerable<string>? lines) => lines == null ? "Refused" : string.Join('\n', lines);

    static string Verdict(bool done) => done ? "Done" : "Refused";

    static async Task<string> Found()
    {
        var team = new WendlowTeamData { Name = $"Wanderers {Game.Chance.Int(100, 1000)}", Description = "Founded from the developer menu", Public = true };
        return Verdict(await Teams.CreateTeam(team) != null);
    }

    /// <summary>
    /// Null comes from a search that found nothing or was refused. A public team is joined at once,
    /// any other only gets a request.
    /// </summary>
    static async Task<string> Join(WendlowTeamData? team)
    {
        if (team == null)
            return "There is no such team";
        var joined = await (team.Public ? Teams.JoinTeam(team.Id!) : Teams.RequestToJoinTeam(team.Id!));
        // Also called after a mere request. AddTeamLogEntry refreshes the team first and writes
        // only if the player is in one by then.
        if (joined)
            await WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Joined);
        return Verdict(joined);
    }

    static async Task<string> Leave()
    {
        if (Teams.PendingRequest)
            return Verdict(await Teams.CancelRequestToJoinTeam(Teams.TeamId!));
        // Must come before LeaveTeam and be awaited: once she is out, AddTeamLogEntry finds no
        // team and writes nothing.
        await WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Left);
        return Verdict((await Teams.LeaveTeam()).Left);
    }

    /// <summary>
    /// The pattern takes the first who waits, and fails alike for no team and for an empty list.
    /// </summary>
    static async Task<string> LetIn() => Teams.MyTeam?.PendingPlayers is [var next, ..] ? Verdict(await Teams.ApprovePlayerToTeam(next)) : "Nobody waits";

    static async Task<string> Say(TeamChatMessageType type, string text) =>
        Verdict(await Teams.SendMessage(Teams.TeamId, new() { MessageType = type, Message = text }) == 0);

    /// <summary>
    /// Answers the first fitting request among the newest 100 messages: not her own, not yet
    /// answered by her, and with fewer than five contributions. One with four is still taken, one
    /// with five is passed over. A refused chat also ends in "Nobody asks".
    /// </summary>
    static async Task<string> Help()
    {
        var request = (await Teams.GetChat(0, 100))?.Find(it =>
            it is { MessageType: TeamChatMessageType.Request, MyMessage: false, ContributedCount: < 5 }
                && !NamesHer(it));
        return request == null ? "Nobody asks" : Verdict(await Teams.SendRequestedItem(request.SenderId));
    }

    async Task<string> Collect()
    {
        if (await GetGifts() is not [_, ..] gifts)
            return "No gift waits";
        // All gifts are paid as one item: three gifts make Create(3).
        Wallet.Earn(Gift.Create(gifts.Count), "Team gift");
        // GetGifts leaves out the ids noted here, so a later collection does not pay them again.
        TakenGifts.Add([.. gifts.Select(gift => gift.Id!)]);
        return "Dice from " + string.Join(", ", gifts.Select(gift => gift.PlayerName));
    }

    DevMenuButtonItem Button(string label, Func<Task<string>> ask) => new(() => Do(ask).Forget(), label);

    /// <summary>
    /// The first refresh gives the action the current team, since Leave and LetIn decide by what
    /// Teams already holds. The second lets the standing show what the action changed. The
    /// "Refresh" button has no work of its own and relies on these two.
    /// </summary>
    async Task Do(Func<Task<string>> ask)
    {
        await Teams.RefreshMyTeam();
        _answer = await ask();
        await Teams.RefreshMyTeam();
        // Without a team the text is emptied, or the chat of the team just left would stay on
        // show.
        _chat = Teams.InTeam ? Lines((await Teams.GetChat(0, ShownRows))?.Select(Describe)) : "";
        _report.SetDirty(true);
        TabData?.Refresh();
    }
}
