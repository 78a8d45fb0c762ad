using static Olvix.ButtonTemplate;
using static Wendlow.TeamCalls;

namespace Wendlow;

/// The menu on a message: what the player may do to it, and to whoever wrote it.
partial class TeamChatViewController
{
    const int ViewPlayerEntry = 0, RemoveMessageEntry = 1, KickPlayerEntry = 2;

    TeamChatMessage? _contextMenuChatMessage;

    public ProfilePopupViewController ProfileViewController { get; set; } = null!;
    public InputViewController ReasonInputViewController { get; set; } = null!;

    Task OpenMenu(ChatItemView item, TeamChatMessage message, CancellationToken token)
    {
        var me = OlvixApi.PlayerID;
        var author = message.Player?.PlayerId ?? "";
        var outranks = _teamData is { } team && (team.IsLeader(me) || team.IsAdmin(me) && !team.IsAdmin(author));
        List<ContextMenuItem> entries =
        [
            Entry(ViewPlayerEntry, "TeamContext/ViewPlayer", ButtonColor.Blue, enabled: true),
            Entry(RemoveMessageEntry, "Chat/RemoveMessage", ButtonColor.Red, outranks || author == me),
        ];
        if (outranks)
            entries.Add(Entry(KickPlayerEntry, "Chat/KickPlayer", ButtonColor.Red, author != me));
        _contextMenuChatMessage = message;
        View.ContextMenu.Init(entries, item.GetButton()?.LastInputPosition);
        return View.ContextMenu.Show(token);
    }

    static ContextMenuItem Entry(int id, string term, ButtonColor color, bool enabled) =>
        new() { Id = id, Color = color, Enabled = enabled, Text = Terms.Get(term) };

    async Task Choose(FlowStack stack, ContextMenuItem entry)
    {
        var hiding = View.ContextMenu.Hide(Token);
        if (_contextMenuChatMessage is not { } message)
            return;
        switch (entry.Id)
        {
            case ViewPlayerEntry:
                await stack.Push(ProfileViewController, message.Player?.PlayerId ?? "");
                break;
            case RemoveMessageEntry:
                await Remove(message);
                break;
            case KickPlayerEntry when _teamData?.IsAdmin(OlvixApi.PlayerID) == true && message.Player is { PlayerId: { } id } author:
                await Kick(stack, id, author.Name);
                break;
        }
        await hiding;
    }

    async Task Kick(FlowStack stack, string playerId, string? name)
    {
        var reason = await stack.Push(ReasonInputViewController, name);
        if (!string.IsNullOrEmpty(reason) && await Reach(() => KickWithReason(playerId, name, reason)))
            RefreshNow();
    }

    async Task Remove(TeamChatMessage message)
    {
        if (!await Reach(() => Teams.DeleteChatMessage(message.Id)))
            return;
        ShowMessages(_teamChatMessages?.FindAll(other => other.Id != message.Id));
        RefreshNow();
    }
}
