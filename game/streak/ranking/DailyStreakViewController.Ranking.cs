/*
 * Adds the ranking's actions to the flow of the streak's screen. The button opens the popup, which
 * is made active, filled and then faded in. Only while it is active are the actions of its list
 * added, and a press on a row leads through ShowTeam to the team's popup.
 */
namespace Wendlow;

/// The ranking of streaks, and the way from its rows to the players' teams.
public sealed partial class DailyStreakViewController
{
    public TeamMembersPopupViewController TeamMembersPopupViewController { get; set; } = null!;

    void AddRankingActions(ForceableFlowActions actions, CancellationToken token)
    {
        var ranking = _view.LeaderboardView;
        var list = ranking.PlayerScrollerViewPool;
        actions.Add("CloseRanking", ranking.CloseButton.OnClickAsync, () => ranking.Hide(token));
        actions.Add("Ranking", _view.LeaderboardButton.OnClickAsync, async () =>
        {
            ranking.Active = true;
            await ranking.Init();
            await ranking.Show(token);
        });
        if (!ranking.Active)
            return;
        actions.Add(new FlowAction(list.RowsChanged, () => { }));
        actions.Add(new FlowAction(list.RetryButton.OnClickAsync, () => list.Open(withOwnRow: false, token)));
        foreach (var row in list.AllRows())
            actions.Add(new FlowAction(row.Button.OnClickAsync, () => ShowTeam(row.GetItem()?.TeamId)));
    }

    async Task ShowTeam(string? teamId)
    {
        // A row without a player or team gives an empty id, so nothing is asked for. A team that
        // is not found opens nothing either.
        if (string.IsNullOrEmpty(teamId) || await ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetTeam(teamId)).WaitAsync(Token) is not { } team)
            return;
        TeamMembersPopupViewController.Init(team);
        await Stack.Push(TeamMembersPopupViewController);
    }
}
