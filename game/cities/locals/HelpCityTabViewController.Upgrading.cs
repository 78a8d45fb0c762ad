namespace Wendlow;

/// Helping and repairing. What is paid for happens at once; what follows on the screen only shows it.
partial class HelpCityTabViewController
{
    int _helped;

    async Task Buy(FlowStack stack, HelpCityBuyButtonItemView button)
    {
        var local = button.Config;
        if (PriceOf(local) is not { } price)
            return;
        if (!Wallet.Economy.CanRemove(price))
        {
            button.Refuse();
            await KeepHelping(stack, price);
            return;
        }
        // The place waits for the cash that flies there.
        Wallet.Economy.PauseItemUpdatedCallbacks(local);
        Pay(local, price);
        TrackingListener?.OnHelpLocalUpgrade(City.CityName, local.TypeName, StepsCompleted(local));
        if (GetCurrentState() != CompletionState.NotCompleted && City == WendlowManager.Cities[^1])
            TrackingListener?.OnOutOfContent();
        Home.Items.SpareCash.Refresh();
        ShowPrices(View);
        var row = View.HelpCityItemPreviewPool.GetItemViews().First(view => view.Config == local);
        View.ScrollRect.ScrollVerticalTo(View, row.Index, -220, 0.2f);
        AnimateHelp(button, row, City).Forget();
    }

    void Pay(HelpCityPersonItemConfig local, IEconomyItem price)
    {
        Wallet.Spend(price, local.IsAttacked ? "Locals repair" : "Locals Upgrade");
        if (local.IsAttacked)
        {
            local.SetAttacked(false);
            Home.Board.SetLocalRaided(raided: false, City.HelpCityPersonItemConfigs.ToList().IndexOf(local), animated: false);
            return;
        }
        Wallet.Economy.AddItem(local.Create(1));
        HelpLocalTracker.TriggerQuests();
        if (GetCurrentState() == CompletionState.Completed && Wallet.Economy.AmountOf(Home.Items.TravelTicket) < 1)
            Wallet.Earn(Home.Items.TravelTicket.Create(1), "City completed");
    }

    async Task KeepHelping(FlowStack stack, IEconomyItem price)
    {
        var missing = price.Amount - EconomyManager.Instance.MainCurrencyAmount;
        KeepHelpingScreen.Init(Terms.Get("KeepHelping/Title"), Terms.Format("KeepHelping/Message", missing.GetPrettyNumber()),
            Terms.Get("Roll"), Terms.Get("Later"));
        if (await stack.Push(KeepHelpingScreen))
            await Home.ChangeTab(Home.DefaultTab!, animated: true);
    }

    async Task AnimateHelp(HelpCityBuyButtonItemView button, HelpCityItemView row, CityConfig city)
    {
        var local = row.Config;
        var steps = StepsCompleted(row.Config);
        var turn = ++_helped;
        try
        {
            AudioManager.Instance.PlayAudioClip("Upgrade", pitch: 1 + 0.05f * steps);
            await Game.Delay(200, Game.RunToken);
            View.FlyCash(button, row.Room);
            await Game.Delay(700, Game.RunToken);
        }
        finally
        {
            Wallet.Economy.ResumeItemUpdatedCallbacks(local, withUpdate: true);
        }
        // Meanwhile the player may have gone elsewhere.
        if (city != City || !View.Shown)
            return;
        if (steps == 1 || steps == local.MaxAmount)
            AudioManager.Instance.PlayAudioClip(local.Visuals.CompletionAudioClip);
        await Game.Delay(500, Game.RunToken);
        View.FlyThanks(row.Room);
        await Game.Delay(600, Game.RunToken);
        await View.Ticket.AnimateProgress(GetCompletedAmount());
        if (GetCurrentState() != CompletionState.NotCompleted)
            Celebrate(city);
        ShowState(View);
        // Nobody is interrupted who goes on helping, or whose journey goes on.
        if (turn != _helped || city != City || !View.Shown)
            return;
        if (GetCurrentState() == CompletionState.NotCompleted)
            await Home.AnimateXpAndLevelUp(Game.RunToken);
    }

    void Celebrate(CityConfig city)
    {
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.CityCompleted, new CityPayload { CityName = city.CityName }).Forget();
        AudioManager.Instance.PlayAudioClip("CityCompleted");
        CompletedExplosions.Celebrate(withFanfare: false);
    }
}
