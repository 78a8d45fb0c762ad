/*
 * Runs the chest's screen while the team plays. `UpdatePopupState` decides whether she lacks a
 * team, has too small a one or may join, and keeps this in `_preJoinState`, by which `AddActions`
 * picks the buttons to serve. `FetchPlayers` loads the members and lets `ShowChest` work out the
 * standing and keep the prizes of both chests for the toasts.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// The team's chest while it is being filled.
public sealed class TeamChestEventViewController : GameEventPopupBaseViewController<TeamChestEventView, TeamChestEventContent, WendlowEventUserData>
{
    TeamEventJoinPopupState _preJoinState;
    List<IEconomyItem> _rewards = [], _nextRewards = [];

    /// The chest of another week or team is not shown while this one loads.
    public override void InitView(TeamChestEventView view)
    {
        base.InitView(view);
        if (!Loaded)
            ShowChest([]);
    }

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FeatureContent?.RankRewards);

    protected override void UpdatePopupState()
    {
        var members = Teams.MyTeam?.Members ?? 0;
        var needed = FeatureContent!.MinimumMembers;
        // The missing team must be tested first: without one `members` is 0, which would otherwise
        // pass for a team that is too small.
        _preJoinState = !Teams.InTeam ? TeamEventJoinPopupState.NoTeam
            : members < needed ? TeamEventJoinPopupState.RequirementNotMet
            : TeamEventJoinPopupState.JoinEvent;
        View.JoinPopupStateSwitcher.SetState(_preJoinState);
        View.ShowMembers(members, needed);
        base.UpdatePopupState();
    }

    protected override Task AddActions(ForceableFlowActions actions)
    {
        if (_preJoinState == TeamEventJoinPopupState.RequirementNotMet)
            actions.AddInvitation(View.InviteFriendsButton);
        if (_preJoinState == TeamEventJoinPopupState.NoTeam)
            actions.AddTeamDoors(Stack, View.CreateTeamButton, View.JoinTeamButton, ShowStandings);
        AddToast(actions, View.CurrentRewardButton, _rewards, "TeamChest/ParticipantsReward");
        AddToast(actions, View.NextRewardButton, _nextRewards, "TeamChest/NextReward");
        AddTestScoreButtons(actions);
        return base.AddActions(actions);
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        var answered = await base.FetchPlayers(showLoading);
        SetTopPlayerRewards();
        // What is drawn depends on the players at hand, not on `answered`, which just goes back to
        // the caller.
        if (EventPlayers != null && Teams.InTeam)
            ShowChest(EventPlayers);
        return answered;
    }

    void ShowChest(List<WendlowEventUserData> members)
    {
        // At 100 points the left chest holds the 20 dice of the first tier and the right one the
        // 50 of the second. At 40 both are the first tier, so `_rewards` is empty and
        // `_nextRewards` has the 20.
        var standing = FeatureContent!.StandingOf(members);
        // Before the first tier and after the last both chests are the same one, and only the second tells what is in it.
        _rewards = standing.IsBetweenTiers ? ChestStanding.InHerCity(standing.Shown.TierReward.EconomyItems()) : [];
        _nextRewards = ChestStanding.InHerCity(standing.Next.TierReward.EconomyItems());
        View.ShowChest(standing, _rewards, Teams.MyTeam, members.Count);
    }

    /// <summary>
    /// The action keeps the list it is given, while `ShowChest` puts new lists into the fields. New
    /// prizes therefore reach a toast only when actions are added again after it.
    /// </summary>
    void AddToast(FlowActions actions, Button chest, List<IEconomyItem> items, string titleTerm) => actions.Add(new FlowAction(chest.OnClickAsync, async () =>
    {
        if (items.Count == 0)
            return;
        View.EconomyItemToast.Init(items, chest.WorldPosition, up: false, titleTerm);
        await View.EconomyItemToast.Show(Token);
    }));
}
