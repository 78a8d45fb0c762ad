namespace Wendlow;

/// What a throw costs, and what happens when there are no dice left.
partial class HomeViewController
{
    /// Seconds for dice that were just bought to arrive.
    const float TopUpPause = 0.2f;

    int Dice => _economy.AmountOf(Items.Dice);

    /// False when the dice do not suffice for another round like this one.
    public async Task<bool> PlayRound(CancellationToken token, int? diceThrowOverride = null)
    {
        HomeViewTabViewController.UpdateQuestNotification();
        HomeViewTabViewController.ClearBoard();
        var price = Items.Dice.Create(WendlowUserDataManager.GetDiceMultiplier());
        if (_economy.CanRemove(price))
        {
            await PlayPaidRound(price, token, diceThrowOverride);
            await Tutorials.DiceRollDoneTriggerHandle.Trigger(token);
            if (Dice >= price.Amount)
                return true;
        }
        await OutOfDice(token);
        return false;
    }

    /// One way to more dice after the other, until she has some. In the end she is shown where her cash is needed.
    public async Task OutOfDice(CancellationToken token)
    {
        KolvaneTrackingController.Instance?.LogEvent("out_of_dice");
        var before = Dice;
        await Stack.Push(Assets.TopUps.KeepPlayingScreen);
        // Who still has some only needs a lower multiplier.
        if (IsLed || before > 0)
        {
            if (Dice <= before)
                await ReduceMultiplier(token);
            return;
        }
        if (await GotDice())
            return;
        await ShowOutOfDiceOffers();
        if (await GotDice())
            return;
        await ReduceMultiplier(token);
        await Stack.Push(Assets.Outreach.InviteFriendsScreen);
        if (CanHelpNow && OpensLocalsByItself && !IsLed)
            LeadToCheapestLocal();

        async Task<bool> GotDice()
        {
            await Game.Seconds(TopUpPause, Game.RunToken);
            return Dice > before;
        }
    }

    /// Lowers the multiplier to the highest that her dice still allow.
    public Task ReduceMultiplier(CancellationToken token)
    {
        WendlowUserDataManager.ResetDiceMultiplierToMaxAvailable(_economy, Items.Dice);
        ShowMultiplier(animate: true);
        return Tutorials.MultiplierAnimationTrigger.Trigger(token);
    }

    bool CanHelpNow => !TravelledToStarDestination && CanAffordLocal;

    int MaxMultiplierIndex => WendlowUserDataManager.GetMaxDiceMultiplierIndex(_economy, Items.Dice);

    /// A round that fails before the piece has a new tile costs nothing. At a far place its dice are lost: that tile is not stored, so nobody can tell.
    async Task PlayPaidRound(IEconomyItem price, CancellationToken token, int? diceThrowOverride)
    {
        var board = Journey.SaveDataForCity(_currentCityConfig!.CityId)!;
        var from = board.PlayerTileIndex;
        Wallet.Spend(price, "Roll");
        Wallet.ShowSpending(price, Items.HudVisuals.GetVisualConfig(price)?.MoveTargetHandle?.TargetScript);
        // `AnimateXpAndLevelUp` lets them go, after a failed round in the next pass.
        _economy.PauseItemUpdatedCallbacks(Items.Experience);
        try
        {
            await Board.PlayRound(this, moveCamera: true, token, diceThrowOverride);
        }
        catch (Exception e) when (e is not OperationCanceledException && !TravelledToStarDestination && board.PlayerTileIndex == from)
        {
            Wallet.Earn(price, "Roll");
            throw;
        }
    }

    void LeadToCheapestLocal()
    {
        LocalsTab.ForceArrow = true;
        LeadTo(LocalsTab);
    }

    async Task ShowOutOfDiceOffers()
    {
        foreach (var offer in OfferFeatureController.GetActiveFeatures())
        {
            if (offer.FeatureContent is not OfferFeatureContent content || content != Assets.Offers.CityOffer)
                continue;
            if (!content.CanPurchase)
                Log.Info($"Offer {content.TypeName} cant be purchased more, not showing it...");
            else if (content.IsAffordable)
                await Stack.PushOffer(offer);
        }
    }

    /// After the highest that she can afford comes the lowest again.
    Task NextMultiplier(CancellationToken token)
    {
        var max = MaxMultiplierIndex;
        var index = (Math.Clamp(WendlowUserDataManager.DiceMultiplierIndex, 0, max) + 1) % (max + 1);
        if (index == 0)
            ExplainMultiplier(max + 1);
        WendlowUserDataManager.DiceMultiplierIndex = index;
        ShowMultiplier(animate: true);
        // Gold is for the top of a longer list. With only two to choose from, the second is nothing special.
        View.SpawnAnimatedObject(MultiplierItemView.MultiplierAt(index), isMax: max > 1 && index == max);
        return Tutorials.MultiplierAnimationTrigger.Trigger(token);
    }

    /// She has clicked on to the end of what her dice allow, and may have looked for more.
    void ExplainMultiplier(int index)
    {
        if (WendlowUserDataManager.DiceMultipliers.ElementAtOrDefault(index) is > 0 and var wanted
            && WendlowUserDataManager.DiceFor(wanted) is { } needed && Dice < needed)
            View.MultiplierItemView.Explain(Terms.Format("Home/MultiplierNeeds", wanted, needed));
    }

    void OnDiceChanged(IEconomyItem dice, IItemFactory type)
    {
        // Reading the multiplier also corrects a stored index that lies beyond the list.
        WendlowUserDataManager.GetDiceMultiplier();
        ShowMultiplier(animate: true);
    }

    void ShowMultiplier(bool animate) => View?.MultiplierItemView.SetMultiplier(WendlowUserDataManager.DiceMultiplierIndex, MaxMultiplierIndex, animate);
}
