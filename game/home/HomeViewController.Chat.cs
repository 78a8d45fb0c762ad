namespace Wendlow;

/// The badge of the teams' page: new for who has not been there, and a sign when a teammate has written. Also tells her when she has lost her team.
partial class HomeViewController
{
    /// Seconds.
    const float ChatInterval = 10;

    CancellationTokenSource? _chatNotificationUpdate;

    public TeamChatViewController TeamChat { get; set; } = null!;

    /// A team has thrown her out, or declined her while she played, and she has not been told yet.
    public bool WasSentAway { get; set; }

    /// Goes on for as long as the player is in a team. A look that fails changes nothing, and the next one comes all the same.
    public async Task UpdateChatNotificationTask(CancellationToken token)
    {
        var teams = WendlowManager.TeamsManager;
        while (!token.IsCancellationRequested)
        {
            if (!teams.InTeam)
            {
                TeamChat.PendingMessage = false;
                SetTeamsBadge("", false);
                return;
            }
            try
            {
                var last = await teams.GetLastChatMessage().WaitAsync(token);
                TeamChat.PendingMessage = last != null && last.Id != teams.LastSeenChatMessageId;
                SetTeamsBadge("!", TeamChat.PendingMessage);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Error("The team's chat could not be looked at.", e);
            }
            await Game.Seconds(ChatInterval, token).Quiet();
        }
    }

    void TellIfSentAway()
    {
        if (WasSentAway)
            View.Explain(Terms.Get("Teams/SentAway"), rise: 0, seconds: 5);
        WasSentAway = false;
    }

    void ShowTeamsBadge()
    {
        if (CurrentController == TeamsTab)
        {
            SetTeamsBadge("", false);
            _chatNotificationUpdate?.Cancel();
        }
        else if (!WendlowManager.TeamsManager.InTeam)
        {
            TeamChat.PendingMessage = false;
            var unlocked = TeamsTab.TeamsUnlocked;
            SetTeamsBadge(unlocked ? Terms.Get("Home/New") : "", unlocked && Preferences.Player.Int(TeamsTabViewController.SeenKey) != 1);
        }
        else if (_chatNotificationUpdate == null)
            WatchChat().Forget();
    }

    async Task WatchChat()
    {
        using var watching = _chatNotificationUpdate = CancellationTokenSource.CreateLinkedTokenSource(Token);
        try
        {
            await UpdateChatNotificationTask(watching.Token);
        }
        finally
        {
            _chatNotificationUpdate = null;
        }
    }

    void SetTeamsBadge(string text, bool visible) => BadgeOf(TeamsTab).SetNotification(text, visible);
}
