/*
 * Turns a click on a local into a raid. `Strike` checks the click, `OnAttackButtonPressed` has the
 * raid stored, and only then are the cash given, the ball thrown and the screen closed. Whether
 * the ball is blocked is known from `opponent.Saved` before it flies, and that one value picks the
 * animation, the amount and the texts.
 */
namespace Wendlow;

partial class AttackOpponentViewController
{
    /// Seconds.
    const float Falling = 0.675f, Cheering = 0.75f;

    /// The notice for the opponent, in her own language; "[0]" stands for the raider. The game's own service delivers none.
    public IReadOnlyList<LocalizedEntry> LocalizedAttackPushTexts { get; set; } = [];
    public IReadOnlyList<LocalizedEntry> LocalizedSavedPushTexts { get; set; } = [];

    public string? AttackPushText => InHerLanguage(LocalizedAttackPushTexts);
    public string? SavedPushText => InHerLanguage(LocalizedSavedPushTexts);

    /// True when the ball has hit. A raid that the service has not stored is not thrown and pays nothing.
    public async Task<bool> OnAttackButtonPressed(CancellationToken token, int index)
    {
        // Both are read before the first await, so storing, tidying up and paying all speak of the
        // same opponent and the same outcome.
        var opponent = _opponent;
        var saved = opponent.Saved;
        await Stage.ShowBall();
        if (!await ServiceCalls.Ask(() => opponent.Attack(index, AttackPushText, SavedPushText)))
        {
            // `BoardViewController.Raid` reads this and keeps the report, so the player can try
            // again later. The crosshairs come back below for another try right now.
            MissedAnswer = true;
            Stage.HideBall(pressedX: true);
            await Tell(Stack, "AttackView/NotStored");
            Stage.EnableCrosshairs(true);
            return false;
        }
        // Set before the animation, because `InternalPush` returns it: the raid counts from the
        // moment it is stored.
        _raided = true;
        WendlowUserDataManager.RemoveRevengeUser(opponent.Id!);
        // `Raid` compares the number of reports before and after, and this removal is how it
        // learns that the raided player's own report was used.
        WendlowUserDataManager.RemoveBoardReportsOf(opponent.Id!);
        WendlowUserDataManager.KickPlayerFromCityEvent(opponent.Id!).Forget();
        try
        {
            // `Throw` starts running as the argument is evaluated; the reward only waits for its
            // end before the cash flies. Should either fail, the `finally` still closes the
            // screen.
            await GiveCashReward(saved, token, after: Throw(index, saved));
        }
        finally
        {
            Stage.HideResultText();
            await CloseAttackView(token, pressedX: false);
        }
        return !saved;
    }

    /// The cash is hers at once, and flies when `after` has ended.
    public Task GiveCashReward(bool saved, CancellationToken token, Task? after = null) => WendlowManager.GiveEconomyRewardsSafely(
        RewardOf(saved), saved ? "Attack Failed" : "Attack Success", token,
        useMultiplier: true, overrideVisuals: RewardVisualsHandle, after: after);

    /// <summary>
    /// The plain amount, without the player's multiplier: `GiveCashReward` has it applied on
    /// payment, and `Throw` applies it for the text.
    /// </summary>
    IEconomyItem RewardOf(bool saved) => CashItemConfig.Create(saved ? _failedAttackCashAmount : _successfulAttackCashAmount);

    /// <summary>
    /// With no entry in the opponent's language the first is taken; an empty list gives null.
    /// </summary>
    string? InHerLanguage(IReadOnlyList<LocalizedEntry> texts) =>
        (texts.FirstOrDefault(text => text.Language == _opponent.CurrentLanguage) ?? texts.FirstOrDefault())?.Value;

    async Task Strike(LocalSight? sight, CancellationToken token)
    {
        // A click counts only while the stage takes aim and the local is still in the pool, since
        // a change of opponent may have replaced the locals.
        if (sight == null || !Stage.TakesAim || !Stage.LocalsItemPool.GetItemViews().Contains(sight.ItemOnStand))
            return;
        Stage.EnableCrosshairs(false);
        await OnAttackButtonPressed(token, sight.ItemOnStand.Index);
    }

    async Task Throw(int index, bool saved)
    {
        View.Title.Active = View.CloseButton.Active = false;
        View.ProfileCG.Alpha = View.BottomCG.Alpha = 0;
        await Stage.DoAttackAnimStepOne(index, saved);
        if (!saved)
            Stage.LocalsItemPool.GetItemViews()[index].SetFallen(true, animated: true);
        await Game.Seconds(Falling);
        Stage.ShowResultPopup(saved, Terms.Get("AttackView/MoneyStolen")).Forget();
        if (saved)
        {
            // Multiplied here so that the text names what is paid: a base of 100 with a multiplier
            // of 3 reads as 300.
            var consolation = RewardOf(saved).Times(WendlowUserDataManager.GetDiceMultiplier());
            Stage.ShowResultText(Terms.Format("AttackView/Blocked", consolation.Amount.GetPrettyNumber()));
        }
        await Game.Seconds(Cheering);
    }
}
