namespace Wendlow;

/// What helps against a wrong answer: shields for a film before the run, and another try bought after it.
partial class LandmarkViewController
{
    public ProductBundleItemConfig LandmarkShieldOfferProduct { get; set; } = null!;

    /// Without it, or without products, a wrong answer ends the run.
    public PlayOnViewController? LandmarkPlayOnViewController { get; set; }

    /// What another try costs: the first product for the first one of a run, and so on. The last holds from then on.
    public IReadOnlyList<ProductBundleItemConfig> LandmarkPlayOnProducts { get; set; } = [];
    public IReadOnlyList<ProductBundleItemConfig> LandmarkPlayOnExtraProducts { get; set; } = [];

    public GiveEventCurrencyMoment PlayOnEventCurrencyMoment { get; set; } = null!;
    public SequenceTriggerHandle? FailTriggerHandle { get; set; }

    public bool PlayOnBought { get; set; }
    public int PlayOnBoughtAmount { get; private set; }

    public async Task FailedQuestion(CancellationToken token)
    {
        // Closing the game must not bring another try for nothing.
        Saved.OnLandmarkRun = false;
        await ShowPlayOn();
        if (PlayOnBought)
        {
            PlayOnBoughtAmount++;
            return;
        }
        _completed = false;
        _eventCurrencyAmount = 0;
        try
        {
            if (FailTriggerHandle != null)
                await FailTriggerHandle.Trigger(token);
            if (FirebaseManager.GetRemoteConfigBoolValue("landmark_failed_interstitial_enabled"))
                await WendlowManager.RewardedInterstitialsController.TryShowInterstitial(RewardedInterstitialsController.LandmarkFailed, Stack, Token);
            View.ShowFailure(keepsCheckpoint: Saved.LandmarkCheckpoint > 0);
            await Board.MovePlayerBackToCheckpoint(token);
        }
        finally
        {
            Close();
        }
    }

    public async Task ShowPlayOn()
    {
        if (LandmarkPlayOnViewController is not { } offer || !offer.TryInit(PlayOnBoughtAmount, LandmarkPlayOnProducts, LandmarkPlayOnExtraProducts))
            return;
        // Paid for, it is hers also if the game is closed while the popup leaves.
        offer.SetOnPurchaseResult((_, success) => Saved.OnLandmarkRun = PlayOnBought |= success);
        QuestionsLeftToCheckpoint(out var distance, out var type);
        offer.SetText(type, $"{distance}");
        offer.SetLandmarkItem(_economy, _sightsItemConfig, (CurrentProgress + 1f) / _tiles.Count);
        var atStake = PlayOnEventCurrencyMoment.GetItems(_eventCurrencyAmount, WendlowUserDataManager.GetDiceMultiplier()).ToList();
        Log.Info($"Event currencies: {_eventCurrencyAmount}");
        offer.SetEventItems(atStake, _eventCurrencyAmount);
        await Stack.Push(offer);
    }

    public async Task TryWatchAd()
    {
        try
        {
            await WendlowManager.WatchFilm(LandmarkShieldOfferProduct, View, "Landmark shield", Token);
        }
        finally
        {
            View.RefreshUI(_economy);
        }
    }
}
