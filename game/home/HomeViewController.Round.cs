namespace Wendlow;

/// What a throw costs, and what happens when there are no dice left.
partial class HomeViewController
{
    public OutOfCurrencyViewController KeepPlayingScreen { get; set; } = null!;
    public HelpCityTabViewController LocalsTab { get; set; } = null!;

    /// False when the dice do not suffice for another round like this one.
    public async Task<bool> PlayRound(CancellationToken token, int? diceThrowOverride = null)
    {
        var economy = Wallet.Economy;
        var price = Items.Dice.Create(WendlowUserDataManager.GetDiceMultiplier());
        if (economy.CanRemove(price))
        {
            Wallet.Spend(price, "Roll");
            Wallet.ShowSpending(price, Items.HudVisuals.GetVisualConfig(price)?.MoveTargetHandle?.TargetScript);
            await Board.PlayRound(this, moveCamera: true, token, diceThrowOverride);
            if (economy.CanRemove(price))
                return true;
        }
        await OutOfDice();
        return false;
    }

    /// Whoever has earned something meanwhile is shown where it is needed.
    async Task OutOfDice()
    {
        KolvaneTrackingController.Instance?.LogEvent("out_of_dice");
        var canHelp = HelpCityTabViewController.GetUpgradeableLocalsCount() > 0;
        KeepPlayingScreen.Init(canHelp);
        var wantsToHelp = await Stack.Push(KeepPlayingScreen);
        var isShown = canHelp && FirebaseManager.GetRemoteConfigBoolValue("auto_open_locals")
            && EconomyManager.Instance.ProgressionCurrencyAmount >= FirebaseManager.GetRemoteConfigIntValue("auto_open_locals_min_xp");
        if (wantsToHelp || isShown && !Wallet.Economy.CanRemove(Items.Dice.Create(1)))
            await ChangeTab(LocalsTab, animated: true);
    }
}
