/*
 * Shows the final standings and works out what the player has won. InitView empties the last
 * result, FetchPlayers fills both lists and stores the merged rewards in _rewards, and Hide passes
 * them to PayResult. The lists must be filled before the rewards are added up, because RewardOf
 * asks the lists.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// How the team race has ended. It pays for her team's place and for her own in it, whichever way she leaves.
public sealed class TeamRaceCollectViewController : GameEventPopupBaseViewController<TeamRaceCollectView, TeamRaceEventContent, WendlowEventTeamUserData>
{
    const string Reason = "Team Race Reward";

    /// <summary>
    /// Null until FetchPlayers has come to its end; an empty list means that the outcome is known
    /// and nothing was won.
    /// </summary>
    List<IEconomyItem>? _rewards;

    public HomeViewController Home { get; set; } = null!;

    public override void InitView(TeamRaceCollectView view)
    {
        // Otherwise the sum of an earlier showing could be paid again if she leaves before the new
        // standings arrive.
        _rewards = null;
        view.ShowResult(null, null, Teams.MyTeam);
        view.TeamMatesItemViewPool.Clear();
        base.InitView(view);
        view.ShowList(TopListType.Race);
    }

    public void CreateTeamMates(List<WendlowUserData>? teamPlayers, WendlowEventTeamUserData? myTeam)
    {
        if (teamPlayers == null || myTeam == null)
            return;
        View.ShowCrew(teamPlayers, myTeam);
        SetTopPlayerRewards();
    }

    public void SetTopTeamRewards() => View.SetTopTeamRewards(FeatureContent?.GetEventRewardsAlt());

    public void SetTopPlayerRewards() => View.SetTopPlayerRewards(FeatureContent?.GetEventRewardsPlayers());

    /// Leaves the board as it usually looks, whoever had turned the camera or sent the counters away.
    protected override async Task Hide(CancellationToken token)
    {
        // The argument is evaluated first, so hiding has already begun when PayResult gets the
        // task.
        await PayResult(_rewards, Reason, base.Hide(token), token);
        BoardCamera.Instance?.ReleaseFocus(resetZoom: true);
        await Home.ActivateUI();
    }

    protected override Task AddActions(ForceableFlowActions actions)
    {
        actions.Add(new FlowAction(View.MyCrewBtn.OnClickAsync, () => View.ShowList(TopListType.MyCrew)));
        actions.Add(new FlowAction(View.RaceBtn.OnClickAsync, () => View.ShowList(TopListType.Race)));
        View.Crew.AddActions(actions, Stack, Token);
        return base.AddActions(actions);
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        if (!await base.FetchPlayers(showLoading))
            return false;
        var team = TeamRaceEventContent.OwnTeamIn(EventPlayers);
        // Null if the mates could not be read. The crew list then stays empty, and her own reward
        // is worked out from the team's entry below.
        var members = await ServiceCalls.Ask(() => Teams.GetPlayers(Teams.MyTeam?.Players)).WaitAsync(Token);
        CreateTeamMates(members, team);
        SetTopTeamRewards();
        // A team with 0 points, or none in the standings, wins nothing here, although the row of
        // its place shows a gift.
        var forTeam = team?.Score > 0 ? View.Standings.RewardOf(team.PlayerId) : [];
        var forHer = members != null ? View.Crew.RewardOf(OlvixApi.PlayerID) : RewardByShares(team);
        _rewards = forTeam.Concat(forHer).MergedByType();
        View.ShowResult(_rewards, team?.Score, Teams.MyTeam);
        return true;
    }

    /// Without her mates' documents there is no list, but the team's entry still says where she stands.
    List<IEconomyItem> RewardByShares(GameEventTeam? team)
    {
        // A member who brought nothing gets nothing, whatever her place would be.
        if (team?.Contributors is not { } shares || shares.GetValueOrDefault(OlvixApi.PlayerID) <= 0)
            return [];
        // The same order as in ShowCrew, so both ways give her the same place. With shares A 5, B
        // 5 and C 9 the order is C, A, B, and B gets the third reward. If she is not among the
        // players, the index is -1, which finds no reward.
        var place = CrewOrder.Of(Teams.MyTeam?.Players ?? [], id => id, id => shares.GetValueOrDefault(id)).IndexOf(OlvixApi.PlayerID);
        return FeatureContent?.GetEventRewardsPlayers().ElementAtOrDefault(place)?.GetEconomyItems(Wallet.Economy) ?? [];
    }
}
