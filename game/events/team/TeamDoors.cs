namespace Wendlow;

/// The ways from an event to a team, and to more mates.
public static class TeamDoors
{
    /// Both close the popup and open the teams' page. `update` runs if her team turns out to have been unknown only for want of a connection.
    public static void AddTeamDoors(this FlowActions actions, FlowStack stack, Button create, Button find, Func<Task>? update = null)
    {
        if (update != null)
            actions.Add(new FlowAction(end => Game.Until(() => WendlowManager.TeamsManager.InTeam, end), update));
        actions.Add(new FlowAction(create.OnClickAsync, () => stack.GoHome(HomeView.WayTo(HomeView.TeamsPage), new(ActionNames.CreateTab))));
        actions.Add(new FlowAction(find.OnClickAsync, () => stack.GoHome(HomeView.WayTo(HomeView.TeamsPage), new(ActionNames.FindTab))));
    }

    public static void AddInvitation(this FlowActions actions, Button invite) =>
        actions.Add(new FlowAction(invite.OnClickAsync, WendlowUserDataManager.InviteFriends));
}
