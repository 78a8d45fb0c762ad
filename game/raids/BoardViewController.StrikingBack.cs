namespace Wendlow;

/// The way from the player's board to the city of another.
partial class BoardViewController
{
    public AttackOpponentViewController AttackOpponentViewController { get; set; } = null!;
    public ViewLoader PVPSplashViewLoader { get; } = ViewLoader.Template(() => new PVPSplashView());

    /// A far place has no questions of a city to ask.
    public bool CanRaid => !IsAtStarDestination;

    /// Whom she cannot reach now, she may try again.
    public async Task Raid(string playerId)
    {
        if (await AttackOpponentViewController.FindTarget(playerId, Stack) is not { } target)
            return;
        var struck = false;
        var reports = WendlowUserDataManager.GetBoardReports().Count;
        var splash = PVPSplashViewLoader.GetView<PVPSplashView>()!;
        splash.Init(WendlowUserDataManager.Data.UserProfileData, new() { Username = target.Username, ProfileData = target.UserProfileData });
        await Home.PublicSuspend(async () =>
        {
            try
            {
                await splash.Show(Token);
                AttackOpponentViewController.Init(target, WendlowManager.AttackLocalsImageCache, splash);
                struck = await Stack.Push(AttackOpponentViewController);
            }
            finally
            {
                splash.Active = false;
            }
        });
        // Each report is good for one raid. Somebody whom she struck instead may have had none, and then this one is used up; so it is if she left.
        if (struck ? WendlowUserDataManager.GetBoardReports().Count == reports : !AttackOpponentViewController.MissedAnswer)
            WendlowUserDataManager.RemoveBoardReportsOf(playerId);
    }
}
