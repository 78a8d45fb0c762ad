namespace Wendlow;

/// The badge of the teams' page: new for who has not been there, and a sign when a teammate has written.
partial class HomeViewController
{
    /// Set by the teams' page once it has been opened.
    public const string SeenTeamsTabKey = "SeenTeamsTab";

    /// Milliseconds between two looks at the chat.
    const int ChatInterval = 10_000;

    CancellationTokenSource? _chatNotificationUpdate;

    /// The chat holds a message that the player has not seen.
    public bool HasPendingMessage { get; private set; }

    /// Goes on for as long as the player is in a team. A look that fails changes nothing, and the next one comes all the same.
    public async Task UpdateChatNotificationTask(CancellationToken token)
    {
        var teams = WendlowManager.TeamsManager;
        while (!token.IsCancellationRequested)
        {
            if (!teams.InTeam)
            {
                HasPendingMessage = false;
                SetTeamsBadge("", false);
                return;
            }
            try
            {
                var last = await teams.GetLastChatMessage().WaitAsync(token);
                HasPendingMessage = last != null && last.Id != teams.LastSeenChatMessageId;
                SetTeamsBadge("!", HasPendingMessage);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Error("The team's chat could not be looked at.", e);
            }
            await Game.Delay(ChatInterval, token).Quiet();
        }
    }

    void ShowTeamsBadge()
    {
        if (TeamsTab == null)
            return;
        if (CurrentController == TeamsTab)
        {
            SetTeamsBadge("", false);
            _chatNotificationUpdate?.Cancel();
        }
        else if (!WendlowManager.TeamsManager.InTeam)
        {
            HasPendingMessage = false;
            var unlocked = _economy.AmountOf(Items.TeamsUnlock) > 0;
            SetTeamsBadge(unlocked ? Terms.Get("Home/New") : "", unlocked && Preferences.Player.Int(SeenTeamsTabKey) != 1);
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

    void SetTeamsBadge(string text, bool visible)
    {
        if (TeamsTab != null)
            BadgeOf(TeamsTab).SetNotification(text, visible);
    }
}
