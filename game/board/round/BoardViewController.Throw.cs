namespace Wendlow;

/// What the die shows, and who hears of it.
partial class BoardViewController
{
    const float RollSpeed = 2;

    /// Seconds in which a lucky number is enjoyed.
    const float Luck = 0.5f;

    /// While this offer runs, her lucky number fills it with its currency.
    public OfferFeatureContent? PiggyBankFeature { get; set; }
    public ScriptableObjectItemConfig? PiggyBankCurrencyConfig { get; set; }

    /// Throws for which she has had the cash for a local and not looked at their page. Both count alike; only their limits differ.
    public int DiceRollsSinceAffordHelpLocal { get; private set; }
    public int DiceRollsSinceOpenLocals { get; private set; }

    public void ResetDiceRollsSinceAffordHelpLocal()
    {
        DiceRollsSinceAffordHelpLocal = 0;
        ResetDiceRollsSinceOpenLocals();
    }

    public void ResetDiceRollsSinceOpenLocals() => DiceRollsSinceOpenLocals = 0;

    /// Returns the number of tiles to walk. The way is settled at once; that the die flies and the piece hops is only for the eye.
    public async Task<int> DiceThrow(CancellationToken token, int? diceThrowOverride = null)
    {
        var value = NextValue(diceThrowOverride);
        if (!IsAtStarDestination)
        {
            DiceRollsSinceAffordHelpLocal++;
            DiceRollsSinceOpenLocals++;
        }
        var path = BeginWay(value);
        LetTileWait(!IsAtStarDestination);
        if (path.Any(tile => tile.Is(BoardGameTileType.Go)))
            Quests.PassGoTracker.TriggerQuests();
        _ = PreloadQuestions(path.LastOrDefault());

        var thrown = ShowThrow(value, token);
        CountThrow(value, thrown);
        var lucky = PayLuckyNumber(value, thrown);
        await thrown;
        if (lucky)
            await Game.Seconds(Luck, token);
        return value;
    }

    async Task ShowThrow(int value, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("DiceRoll");
        var simulation = await _diceSimulator.WaitForSimulation();
        BoardGame.Dice1.PiggyBankFeature = PiggyBankFeature;
        var rolling = BoardGame.Dice1.Roll(BoardGame.PlayerItem!.WorldPosition, value, RollSpeed, simulation[0], token);
        FollowPiece();
        await rolling;
        await Game.Seconds(Pause, Game.RunToken);
    }

    void CountThrow(int value, Task thrown)
    {
        Quests.RollDiceTracker.TriggerQuests();
        Quests.DiceTotalTracker.TriggerQuests(value);
        GiveEventCurrency(Assets.Board.DiceDotsMoment.GetItems(value), "DiceRoll", useMultiplier: false, thrown);
        GiveEventCurrency(Assets.Board.MultipliedDiceDotsMoment.GetItems(value), "DiceRoll", useMultiplier: true, thrown);
        Quests.FaceTrackers.ElementAtOrDefault(value - 1)?.TriggerQuests();
    }

    bool PayLuckyNumber(int value, Task thrown)
    {
        if (WendlowUserDataManager.DiceLuckyNumber != value || PiggyBankFeature is not { } bank || !Offers.IsFeatureActive(bank.TypeName))
            return false;
        var amount = FirebaseManager.GetRemoteConfigIntValue("LuckyDiceRewardAmount");
        if (amount < 1 || PiggyBankCurrencyConfig == null)
            return false;
        var luck = PiggyBankCurrencyConfig.Create(amount);
        LetFly(AddAndShowRewards([luck], "Lucky number", Game.RunToken, null, useMultiplier: true, awaitAnimation: true, thrown));
        return true;
    }
}
