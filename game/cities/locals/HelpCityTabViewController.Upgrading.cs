namespace Wendlow;

/// Helping and repairing. What is paid for happens at once; what follows on the screen only shows it.
partial class HelpCityTabViewController
{
    const float InvestmentSeconds = 0.75f;

    /// So long a price is off after a step, or a double click would pay the next one unread.
    const float Reading = 0.6f;

    /// After so many steps of help in the first city the statistics hear that a newcomer has learned to help.
    const int StepsOfTutorial = 3;

    public OutOfCurrencyViewController KeepHelpingScreen { get; set; } = null!;

    public TriggerQuestTracker HelpLocalTracker { get; set; } = null!;

    public Func<LocalsInvestmentEffect> InvestmentEffectPrefab { get; set; } = () => new();

    public async Task Upgrade(HelpCityBuyButtonItemView itemView)
    {
        var local = itemView.Config;
        if (NextPrice(local) is not { } price)
            return;
        if (!CanRemove(itemView))
        {
            itemView.UpgradeFailedEffect?.Trigger();
            await KeepHelping(price);
            return;
        }
        var row = RowOf(itemView);
        // This comes first: the run that it begins lets go of the tabs and the points in the end, whatever fails below.
        HasHelped(row);
        // The ring round the player's face and the local's room change only when something has flown there.
        _economy.PauseItemUpdatedCallbacks(Home.Items.Experience);
        _economy.PauseItemUpdatedCallbacks(local);
        try
        {
            PayStep(local, price);
            var progress = _economy.GetItem(local)!;
            itemView.SetupProgress(progress);
            new[] { itemView.Button! }.Rest(() => Game.Seconds(Reading, Game.RunToken, Clock.Real)).Forget();
            ScrollTo(row);
            TrackingListener?.OnHelpLocalUpgrade(_cityConfig.CityName, local.TypeName, StepsCompleted(local));
            (_lastPurchase = AnimateLocalPurchase(itemView, price, row, progress)).Forget();
        }
        catch
        {
            _economy.ResumeItemUpdatedCallbacks(local, withUpdate: true);
            throw;
        }
        if (_isStartingCity && GetCompletedAmount() >= StepsOfTutorial)
            await Home.Tutorials.HelpedLocalTriggerHandle.Trigger(Token);
    }

    public async Task Repair(HelpCityBuyButtonItemView itemView)
    {
        var local = itemView.Config;
        var cost = _cityConfig.RepairCost.GetEconomyItem();
        if (!CanRepair(itemView))
        {
            await KeepHelping(cost);
            return;
        }
        local.SetAttacked(false);
        itemView.AttackedStateChanger.SetStateAnimated(false, itemView);
        Home.Board.SetLocalRaided(false, BuyButtons.ToList().IndexOf(itemView), animated: false);
        Wallet.Spend(cost, "Locals repair");
        _repaired = true;
        WendlowUserDataManager.RefreshExperience();
        var row = RowOf(itemView);
        row.ShowRaid();
        TrackingListener?.OnHelpLocalUpgrade(_cityConfig.CityName, local.TypeName, StepsCompleted(local));
        ScrollTo(row);
        await Wait(0.2f);
        var animation = AnimateLocalRepair(itemView, cost, row);
        animation.Forget();
        if (!AllCityLocalsCompleted)
            await TryLevelUp(animation);
        Home.Items.SurplusCash.Refresh();
    }

    public async Task AnimateLocalPurchase(HelpCityBuyButtonItemView itemView, IEconomyItem cost, HelpCityItemView personItemView, IEconomyItem currentProgress)
    {
        var local = itemView.Config;
        var completed = Completed(local);
        var first = currentProgress.Amount == 1;
        try
        {
            await Wait(0.2f);
            Chime(itemView);
            await Wait(0.2f);
            await Invest(itemView, cost, personItemView);
        }
        finally
        {
            _economy.ResumeItemUpdatedCallbacks(local, withUpdate: true);
        }
        if (first || completed)
            itemView.PlayLocalCelebration();
        View.ShowEmojiReaction(personItemView, sad: false).Forget();
        await Wait(0.55f);
        if (completed)
            await View.DoCompletedAnimation(personItemView);
        View.DoPowerOrbs(completed ? personItemView : personItemView.PersonSliderFillObject, completed).Forget();
        await Wait(0.7f);
        // Counted now: a last step takes longer to show, and must not pull the bar back behind those that came after it.
        await View.UpdateTicketSlider(GetCompletedAmount());
        await Wait(0.5f);
    }

    public async Task AnimateLocalRepair(HelpCityBuyButtonItemView itemView, IEconomyItem cost, HelpCityItemView personItemView)
    {
        await Wait(0.2f);
        // Her anger may still be on the page, and only one feeling at a time is.
        await View.HideEmojiReaction(personItemView);
        View.ShowEmojiReaction(personItemView, sad: false).Forget();
        Chime(itemView);
        await Wait(0.2f);
        await Invest(itemView, cost, personItemView);
        await Wait(0.65f);
    }

    /// The window may be turned meanwhile: the cash goes to where `target` is then.
    public async Task AnimateLocalInvestment(IEconomyItem? economyItem, Node? spawnTransform, Vector3 spawnPosition, Vector3 targetPosition, float duration,
        Node2D? target = null)
    {
        if (economyItem is not { Amount: not 0 })
            return;
        var effect = (spawnTransform ?? View).Add(InvestmentEffectPrefab());
        effect.LayoutNow();
        effect.WorldPosition = spawnPosition;
        effect.ParticleAttractor.WorldPosition = targetPosition;
        if (target != null)
            effect.ParticleAttractor = target;
        await Wait(duration);
        effect.Destroy(after: 1);
    }

    static Task Wait(float seconds) => Game.Seconds(seconds, Game.RunToken);

    static void Chime(HelpCityBuyButtonItemView button)
    {
        button.UpgradeSuccessEffect?.Trigger();
        AudioManager.Instance.PlayAudioClip("Upgrade", pitch: button.Pitch);
    }

    /// The ticket comes with the last payment, so that it is there whenever the game closes. Where the player chooses her cities it comes later, and once.
    void PayStep(HelpCityPersonItemConfig local, IEconomyItem price)
    {
        Wallet.Spend(price, "Locals Upgrade");
        _economy.AddItem(local.Create(1));
        _cumulativeXp += ScoreConfig.Current.ScorePerLocalStep;
        HelpLocalTracker.TriggerQuests();
        QueuePassToken(local);
        if (AllCityLocalsCompleted && !_chooseCityEnabled && _economy.AmountOf(Home.Items.TravelTicket) < 1)
            Home.GiveTicket();
    }

    Task KeepHelping(IEconomyItem price)
    {
        KeepHelpingScreen.SetMinAmountNeeded(Home.Items.Cash, price.Amount);
        return Stack.Push(KeepHelpingScreen);
    }

    /// The board lays it on the local's tile when she is back. It is hers once she stops there, so nothing is announced here.
    void QueuePassToken(HelpCityPersonItemConfig local)
    {
        var place = _locals.TakeWhile(other => other != local).Count();
        if (PassEventContent is { IsActive: true, IsFull: false } && WendlowUserDataManager.CurrentJourney.AddedLocalsEventTokens is { } queued
            && place < queued.Count)
            queued[place]++;
    }

    HelpCityItemView RowOf(HelpCityBuyButtonItemView button) => Rows.First(row => row.Config == button.Config);

    void ScrollTo(HelpCityItemView row) => View.ScrollRect.ScrollVerticalTo(View, row.Index, -250, 0.2f);

    Task Invest(HelpCityBuyButtonItemView button, IEconomyItem cost, HelpCityItemView row) =>
        AnimateLocalInvestment(cost, View, button.WorldPosition, row.PersonProgressSlider.WorldPosition, InvestmentSeconds, row.PersonProgressSlider);
}
