using static Wendlow.TeamCalls;

namespace Wendlow;

/// Coming and going.
partial class TeamMembersViewController
{
    const float HintRise = 50;

    bool IsPopup => View.FindAbove<BaseTabView>() == null;

    static int CooldownDays => FirebaseManager.GetRemoteConfigIntValue("team_cooldown_days");

    /// Says so at the button when the service has refused, or has not answered.
    static Task<bool> Try(Node2D button, Func<Task<bool>> call) => ServiceCalls.Try(call, () => button.Explain(Terms.Get("Teams/DidNotWork"), HintRise));

    async Task Join(CancellationToken token)
    {
        var team = await ServiceCalls.Ask(() => Teams.GetTeam(Team.Id!)) ?? Team;
        _teamData = team;
        var id = team.Id!;
        // The rankings lead here before her level has brought the teams.
        if (!TeamsTabViewController.TeamsUnlocked)
            View.JoinButton.Explain(TeamsTabViewController.TeamsLockedViewController.Explanation, HintRise);
        else if (WendlowUserDataManager.IsTeamOnCooldown(id))
        {
            var left = TimeSpan.FromSeconds(WendlowUserDataManager.GetTeamCooldown(id) - OlvixApi.AssumedBackendTime.ToUnixTimestamp());
            ConfirmViewController.Init(Terms.Get("Teams/Join"), Terms.Get("Teams/InCooldownMessage").Replace("[0]", left.ToASimplerReadableString()),
                Terms.Get("Okay"), showCancelButton: false, showCloseButton: true);
            await Stack.Push(ConfirmViewController);
        }
        else if (EconomyManager.Instance.ProgressionCurrencyAmount < team.MinLevel)
            View.JoinButton.Explain(Terms.Get("Teams/MinLevelNotReached").Replace("[0]", team.MinLevel.GetPrettyNumber()), HintRise);
        else if (team.Members + (team.PendingPlayers?.Count ?? 0) >= Teams.MaxMembers)
            View.JoinButton.Explain(Terms.Get("Teams/TeamFullMessage"), HintRise);
        // Refused, she may have been let into another team without hearing of it. Then she is led there.
        else if (await Try(View.JoinButton, () => team.Public ? Teams.JoinTeam(id) : Teams.RequestToJoinTeam(id)) || Teams.MyTeam != null)
        {
            if (team.Public && Teams.TeamId == id)
                WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Joined).Forget();
            _teamData = Teams.MyTeam ?? team;
            await ShowNewStanding(token);
        }
    }

    async Task CancelJoin(CancellationToken token)
    {
        if (await Try(View.CancelJoinButton, () => Teams.CancelRequestToJoinTeam(Team.Id!)))
            Team.PendingPlayers?.Remove(Me);
        // The team stays in sight, so that she can ask again. The tab opens it anew, or it would take her for thrown out.
        await (IsPopup ? Activate(token) : TeamsTabViewController.GoToTeam(Team, token));
    }

    /// She loses nothing unless the service has let her go.
    async Task Leave(CancellationToken token)
    {
        var team = Team;
        var days = team.Members > 1 ? CooldownDays : 0;
        var warning = days > 0 ? Terms.Get("Teams/LeaveConfirmDescription").Replace("[0]", DeviceClock.Local.AddDays(days).ToLongSimpleDateString())
            : Terms.Get(team.Members > 1 ? "Teams/LeaveAtWill" : "Teams/LeaveAsLast");
        ConfirmViewController.Init(Terms.Get("Teams/LeaveConfirmTitle"), warning, Terms.Get("Teams/Leave"), Terms.Get("Cancel"), showCloseButton: true);
        if (!await Stack.Push(ConfirmViewController))
            return;
        // Only members write to the log.
        await Guard.Await("The team's log was not told that she leaves.", () => WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Left));
        // An earlier wish may have come true though its answer was lost.
        if (!await Try(View.LeaveButton, async () => string.IsNullOrEmpty(Teams.TeamId) || (await Teams.LeaveTeam()).Left))
            return;
        if (days > 0)
            WendlowUserDataManager.AddTeamCooldown(team.Id, OlvixApi.AssumedBackendTime.AddDays(days).ToUnixTimestamp());
        team.Players?.Remove(Me);
        team.Admins?.Remove(Me);
        team.PendingPlayers?.Remove(Me);
        await ShowNewStanding(token);
    }

    async Task ShowNewStanding(CancellationToken token)
    {
        await TeamsTabViewController.Activate(token);
        // That has renewed the tab's own page, but not the one in a popup.
        if (IsPopup)
            await Activate(token);
    }

    async Task Accept(CancellationToken token)
    {
        if (_pendingPlayer is { PlayerId: { } id } applicant && await Try(View.JoinRequestAcceptButton, () => Teams.ApprovePlayerToTeam(id)))
            WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Joined, null, applicant.Username).Forget();
        await Renew(token);
    }

    async Task Decline(CancellationToken token)
    {
        if (_pendingPlayer?.PlayerId is { } id)
            await Try(View.JoinRequestDeclineButton, () => Teams.RejectPlayerToTeam(id));
        await Renew(token);
    }
}
