/*
 * Runs the bank's screen from the coin balance in the wallet to the paid rewards. InitView resets
 * bar, pile and price, InternalPush starts AnimateProgress and binds the buttons, and the end of
 * the bar's tween enables buying. Purchase notes the balance and hands on OpenPiggyBankAsync,
 * which pays, empties the bank, counts the opening and animates again. _filling holds the running
 * tweens and _progressBarCount the number on the bar, from which the next count starts.
 */
namespace Wendlow;

/// Shows how full the bank is, sells its opening, and lets her choose her lucky number.
public sealed class PiggyBankViewController : ManagedViewController<PiggyBankView>, ICurrencyHUDFilter
{
    public const string CollectSound = "PiggyBankCollect", FullSound = "PiggyBankFull";

    const string Reason = "Piggy bank";
    /// <summary>
    /// The pile is 180 deep, so a rise of 145 for a full bank still leaves 35 below the edge and no
    /// gap under the coins.
    /// </summary>
    const float FillSeconds = 1, FillDelay = 0.4f, PileHeight = 145;

    readonly List<Tween> _filling = [];
    int _progressBarCount;

    public PiggyBankInfoViewController InfoViewController { get; set; } = null!;
    public PiggyBankTiersInfoViewController TiersInfoViewController { get; set; } = null!;

    /// It holds no goods: the bank pays.
    public ProductBundleItemConfig PiggyBankProductItemConfig { get; set; } = null!;

    public IItemFactory PiggyBankCurrencyConfig { get; set; } = null!;

    /// Counts the openings.
    public IItemFactory PiggyBankTierConfig { get; set; } = null!;

    public EventFeatureController FeatureController { get; set; } = null!;
    public PiggyBankFeature Feature { get; set; } = null!;
    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];

    /// In the order of the faces.
    public IReadOnlyList<LuckyDiceData> DiceOptions { get; set; } = [];

    public int Progress => Math.Clamp(Balance, 0, Feature.FilledAmount);
    /// <summary>
    /// The cast keeps the division from being whole: 62 of 100 gives 0.62 rather than 0.
    /// FilledAmount has to be above 0.
    /// </summary>
    public float FillAmount => (float)Progress / Feature.FilledAmount;
    public bool CanPurchase => Balance >= Feature.PurchaseMinAmount;

    int Balance => Wallet.Economy.AmountOf(PiggyBankCurrencyConfig);

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public override void InitView(PiggyBankView view)
    {
        var offer = FeatureController.GetActiveFeatures().FirstOrDefault(it => it.TypeName == Feature.TypeName);
        _progressBarCount = 0;
        view.ProgressBar.Tone = view.BarColor;
        view.ProgressBar.Value = 0;
        view.PiggyBankContent.Offset = default;
        view.LuckyDiceSelectionCarousel.ShowLuckyNumber(DiceOptions);
        view.TimerText.OnFinished = Close;
        view.TimerText.Parent!.Active = view.TimerText.CountDown(offer.Feature);
        view.ShowTerms(Feature);
        Refresh();
        ShowPrice(available: false);
    }

    public void Refresh() => View.ProgressBarAmountText.Text = $"{_progressBarCount}/{Feature.FilledAmount}";

    public void SelectionPagination(int direction) => View.LuckyDiceSelectionCarousel.Choose(direction);

    /// Coins rain, then pile and bar follow. Only afterwards can she buy.
    public void AnimateProgress()
    {
        var view = View;
        // A second run must end the first, or two sets of tweens would move the same pile and bar.
        StopFilling();
        view.Rain(Progress);
        _filling.Add(view.PiggyBankContent.OffsetTo(new(0, FillAmount * PileHeight), FillSeconds, delay: FillDelay));
        // Starts from the number on show, so after an opening it runs back, for example from 80 to
        // 0.
        _filling.Add(view.CountTo(_progressBarCount, Progress, FillSeconds, Count, delay: FillDelay));
        _filling.Add(new Tween(view, view.ProgressBar.Value, FillAmount, FillSeconds, fill => view.ProgressBar.Value = fill, delay: FillDelay).Then(Filled));

        void Count(long count)
        {
            _progressBarCount = (int)count;
            Refresh();
        }

        void Filled()
        {
            view.ColorTo(view.ProgressBar.Tone, Progress < Feature.FilledAmount ? view.BarColor : view.FilledBarColor, 0.2f, it => view.ProgressBar.Tone = it);
            ShowPrice(CanPurchase);
        }
    }

    /// `collected` is what the bank held when she began to pay; unless given, what it holds now.
    public async Task OpenPiggyBankAsync(int? collected = null)
    {
        Log.Info("Opening piggy bank");
        var economy = Wallet.Economy;
        // When given, the amount from before the payment counts, so a balance that changes
        // meanwhile alters neither this check nor the payout.
        var coins = collected ?? Balance;
        if (coins < Feature.PurchaseMinAmount)
            return;
        StopFilling();
        ShowPrice(available: false);
        // Read before the opening is counted below: with no openings yet it is index 0, the first
        // tier.
        var tier = Feature.GetTierReward(economy.AmountOf(PiggyBankTierConfig));
        // Coins above FilledAmount pay nothing: 130 of them with a limit of 100 give 100 of the
        // reward. Without a tier only that is paid.
        using var paid = new PaidRewards([Feature.CurrencyReward.Create(Math.Min(coins, Feature.FilledAmount)), .. tier?.Rewards ?? []], Reason);
        // Takes all that is there now, also coins above the limit.
        economy.RemoveItem(PiggyBankCurrencyConfig.Create(Balance));
        economy.AddItem(PiggyBankTierConfig.Create(1));
        // Shows one reward after the other and ends only when Waiting is empty, so Show has to
        // take out what it has shown.
        while (paid.Waiting is [var next, ..])
            await paid.Show(next, Scene.Tagged(WendlowManager.RewardView), default, Token);
        Refresh();
        AnimateProgress();
    }

    public override Task InternalPush(FlowStack stack, PiggyBankView view, CancellationToken token)
    {
        // The carousel shows 3 to someone who has never chosen; this stores it, so that the number
        // shown and the number kept agree.
        LuckyDiceSelectionCarousel.EnsureLuckyNumber();
        // Who has found it by herself needs no introduction.
        WendlowUserDataManager.SeenPiggyBankOnboarding = true;
        AnimateProgress();
        AudioManager.Instance.PlayAudioClip(CollectSound);
        return RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("Purchase", view.PurchaseButton.OnClickAsync, Purchase);
            actions.Add("Previous", view.PreviousLuckyNumberButton.OnClickAsync, () => SelectionPagination(-1));
            actions.Add("Next", view.NextLuckyNumberButton.OnClickAsync, () => SelectionPagination(1));
            actions.Add("Info", view.InfoButton.OnClickAsync, () =>
            {
                // Must come before the push, since the info screen picks its panel when it opens;
                // 2 skips the greeting.
                InfoViewController.Init(2);
                return MakeRoomFor(InfoViewController);
            });
            actions.Add("Tiers", view.TiersInfoButton.OnClickAsync, () => MakeRoomFor(TiersInfoViewController));
        });
    }

    protected override void TeardownView(PiggyBankView view) => StopFilling();

    async Task MakeRoomFor(IViewController screen)
    {
        await Hide(Token);
        await Stack.Push(screen);
        // This screen may have been closed while the other was up, and then it must not be shown
        // again.
        if (IsClosing)
            return;
        // She may have chosen another number there.
        View.LuckyDiceSelectionCarousel.ShowLuckyNumber(DiceOptions);
        await Show(Token);
    }

    Task Purchase()
    {
        var product = PiggyBankProductItemConfig.Create();
        var collected = Balance;
        return !CanPurchase ? Task.CompletedTask
            : WendlowManager.PurchaseProduct(() => OpenPiggyBankAsync(collected), product, Token, View.LoadingContent, reason: Reason, stack: Stack);
    }

    void ShowPrice(bool available)
    {
        View.PriceItemView.Show(Wallet.Economy, PiggyBankProductItemConfig.Create().Price);
        View.PriceItemView.SetAvailable(available);
        View.PurchaseButton.Enabled = available;
    }

    void StopFilling()
    {
        _filling.ForEach(tween => tween.Stop());
        _filling.Clear();
    }
}
