using static Olvix.ButtonTemplate;
using static Wendlow.TeamCalls;

namespace Wendlow;

/// What can be done to a member, and by whom. The leader counts as an admin, too.
partial class TeamMembersViewController
{
    WendlowUserData? _contextMenuPlayer;

    enum MenuEntry
    {
        ChangeRole = 0,
        Kick = 1,
        ViewProfile = 2,
    }

    static ContextMenuItem Entry(MenuEntry id, string term, ButtonColor color, bool enabled) =>
        new() { Id = (int)id, Text = Terms.Get(term), Color = color, Enabled = enabled };

    Task OpenMenu(TeamMemberItemView seat)
    {
        _contextMenuPlayer = seat.GetItem();
        var id = _contextMenuPlayer!.PlayerId!;
        var isAdmin = Team.IsAdmin(id);
        ContextMenuItem[] entries =
        [
            Entry(MenuEntry.ChangeRole, isAdmin ? "TeamContext/DemotePlayer" : "TeamContext/PromotePlayer", isAdmin ? ButtonColor.Orange : ButtonColor.Green,
                id != Me && Team.IsLeader(Me)),
            Entry(MenuEntry.Kick, "TeamContext/KickPlayer", ButtonColor.Red, id != Me && (Team.IsLeader(Me) || Team.IsAdmin(Me) && !isAdmin)),
            Entry(MenuEntry.ViewProfile, "TeamContext/ViewPlayer", ButtonColor.Blue, true),
        ];
        View.ContextMenu.Init(entries, seat.InteractionButton.LastInputPosition);
        return View.ContextMenu.Show(Token);
    }

    async Task Choose(MenuEntry entry, CancellationToken token)
    {
        var hiding = View.ContextMenu.Hide(token);
        var member = _contextMenuPlayer!;
        var id = member.PlayerId!;
        switch (entry)
        {
            case MenuEntry.ChangeRole:
                await Try(View, () => Team.IsAdmin(id) ? Teams.DemotePlayer(id) : Teams.PromotePlayer(id));
                await Renew(token);
                break;
            case MenuEntry.Kick:
                if (await Stack.Push(InputViewController, member.Username) is not { Length: > 0 } reason)
                    return;
                await Try(View, () => KickWithReason(id, member.Username, reason));
                await Renew(token);
                break;
            case MenuEntry.ViewProfile:
                await Stack.Push(ProfilePopupViewController, id);
                break;
        }
        await hiding;
    }
}
