namespace Wendlow;

partial class HomeViewController
{
    int _lastAnimatedXP;
    Task _levelling = Task.CompletedTask;

    public ExperienceLevelUpViewController LevelUpScreen { get; set; } = null!;

    /// Points, a level or loot are being shown. The loop waits for that, whoever has begun it.
    bool IsCelebrating => !_levelling.IsCompleted || !_openingLoot.IsCompleted;

    /// Among the locals that comes with their thanks, and a lesson is not interrupted.
    bool CelebratesPoints => CurrentController != LocalsTab && !IsLed;

    /// Over once they have landed, or got lost.
    public Task PointsOnTheirWay { get; private set; } = Task.CompletedTask;

    /// The points that she has earned fly to her, the levels that she reaches with them are celebrated, and a tutorial explains what they bring.
    /// Whoever earns points has held the ring round her face back until now. A second caller waits for the first.
    public async Task AnimateXpAndLevelUp(CancellationToken token)
    {
        while (!_levelling.IsCompleted)
            await Game.NextFrame(token);
        await (_levelling = CollectExperience(token));
        await TriggerQueuedOnboarding(token);
    }

    async Task CollectExperience(CancellationToken token)
    {
        var fromXP = Math.Max(_lastAnimatedXP, PlayerHUD.XPProgressBar.LastAmount);
        _lastAnimatedXP = _economy.AmountOf(Items.Experience);
        // Without her face there is nowhere to fly to.
        var flight = fromXP < _lastAnimatedXP && GetActiveFragments().Contains(PlayerHUD)
            ? EconomyManager.Instance.AnimateCollection(Items.Experience.Create(_lastAnimatedXP - fromXP), View.GetCenterTransform(), default, Token,
                overrideVisualHandle: Items.CollectVisuals)
            : Task.CompletedTask;
        flight.Forget();
        PointsOnTheirWay = flight.Settled();
        try
        {
            await TryLevelUp(flight, token);
        }
        finally
        {
            // Points that are still in the air let the ring go when they land.
            if (flight.IsCompleted)
                _economy.ResumeItemUpdatedCallbacks(Items.Experience, withUpdate: true);
        }
    }

    async Task TryLevelUp(Task waitForTask, CancellationToken token)
    {
        if (!await LevelUpScreen.TryLevelUp(waitForTask, Stack, _economy, token))
            return;
        // Dice that roll on by themselves leave no pass in which the page would look again.
        HomeViewTabViewController.UpdateUI();
        await Board.UpdateBoard();
        await TryOpenAvailableLoot(token);
    }
}
