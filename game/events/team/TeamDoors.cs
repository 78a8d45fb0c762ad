namespace Wendlow;

/// The ways from an event to a team, and to more mates.
public static class TeamDoors
{
    /// Both close the popup and open the teams' page.
    public static void AddTeamDoors(this FlowActions actions, FlowStack stack, Button create, Button find)
    {
        actions.Add(new FlowAction(create.OnClickAsync, () => stack.GoHome(HomeView.WayTo(HomeView.TeamsPage), new(ActionNames.CreateTab))));
        actions.Add(new FlowAction(find.OnClickAsync, () => stack.GoHome(HomeView.WayTo(HomeView.TeamsPage), new(ActionNames.FindTab))));
    }

    public static void AddInvitation(this FlowActions actions, Button invite) =>
        actions.Add(new FlowAction(invite.OnClickAsync, WendlowUserDataManager.InviteFriends));
}
