namespace Wendlow;

partial class BoardViewController
{
    /// Seconds between flights that do not wait for each other.
    const float FlightGap = 0.1f;

    /// Rewards of this round that may still be flying. A popup that would cover them waits for these; none of them fails.
    readonly List<Task> _autoPopupAwaitTasks = [];

    static Node RewardOrigin => Scene.Tagged(WendlowManager.RewardView) ?? EconomyManager.Instance;

    /// The player has everything at once, and amounts below zero are taken; the items themselves stay as they are.
    /// The flights begin when `after` has ended, each when the one before has landed or, without `awaitAnimation`, close behind it.
    public async Task AddAndShowRewards(IEnumerable<IEconomyItem?>? items, string reason, CancellationToken token,
        ItemVisualsHandle? overrideVisualHandle, bool useMultiplier, bool awaitAnimation, Task? after = null)
    {
        var rewards = (items ?? []).OfType<IEconomyItem>().Where(item => item.Amount != 0).ToList();
        using var paid = new PaidRewards(rewards, reason, useMultiplier ? WendlowUserDataManager.GetDiceMultiplier() : 1);
        // If that task fails, whoever has begun it hears of it; the rewards fly all the same.
        if (after != null)
            await after.Settled();
        await ShowAll(paid, token, overrideVisualHandle, awaitAnimation);
    }

    async Task ShowAll(PaidRewards paid, CancellationToken token, ItemVisualsHandle? visuals = null, bool awaitAnimation = false)
    {
        while (paid.Waiting is [var next, ..])
        {
            var flight = paid.Show(next, RewardOrigin, default, token, visuals: visuals);
            if (!awaitAnimation)
                LetFly(flight);
            await (awaitAnimation ? flight : Game.Seconds(FlightGap, Game.RunToken));
        }
    }

    /// Takes the items, whether she can afford them or not, and shows them leave from `transform`. `token` plays no part.
    public async Task RemoveAndShowCost(IReadOnlyList<IEconomyItem> items, Node? transform, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("Purchased");
        List<IEconomyItem> losses = [.. items.SelectMany(item => item.Parts()).Select(item => item.Times(-1))];
        var types = losses.ConvertAll(loss => _economy.GetFactory(loss.TypeName));
        types.ForEach(type => _economy.PauseItemUpdatedCallbacks(type));
        try
        {
            _economy.AddItems(losses);
            var screen = Assets.Shop.CollectScreen;
            screen.Init(new BundleItem(-1, "", losses));
            if (transform != null)
                screen.Init(transform);
            screen.InitHUD(Assets.Home.CurrencyHUD, _economy);
            await new FlowStack(Token).Push(screen);
        }
        finally
        {
            types.ForEach(type => _economy.ResumeItemUpdatedCallbacks(type, withUpdate: true));
        }
    }

    void GiveEventCurrency(IEnumerable<IEconomyItem> points, string reason, bool useMultiplier, Task? after = null) =>
        LetFly(AddAndShowRewards(points, reason, Token, null, useMultiplier, awaitAnimation: false, after));

    /// Waits also for what sets out meanwhile.
    async Task AllLanded()
    {
        while (_autoPopupAwaitTasks.Find(it => !it.IsCompleted) is { } flight)
            await flight;
    }

    /// The round goes on meanwhile. A flight that fails is logged, and spoils nothing for those who wait for it.
    void LetFly(Task flights)
    {
        flights.Forget();
        _autoPopupAwaitTasks.Add(flights.Settled());
    }
}
