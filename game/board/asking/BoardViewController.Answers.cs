/*
 * Settles what an answer leads to: the deck, the rewards, the streak, the quests and the life buoy
 * offer. RewardAnswer bundles the gains of a right answer, and JudgeDailyQuestion calls it for the
 * daily question. The streak lives in the economy as an item, and its quest tracker is told after
 * each change.
 */
namespace Wendlow;

partial class BoardViewController
{
    /// Until when the life buoy is not offered again, in seconds of the service's time. As a float it is right to a minute or so.
    const string LifeBuoyCooldown = "LifeBuoyRewardedAdCooldown";

    /// Offered after a wrong answer to whoever has no shield, as long as she has films of this placement left.
    public OfferFeatureContent? LifeBuoyOffer { get; set; }

    /// <summary>
    /// An onboarding question is removed only by a right answer; a wrong one is recorded like a
    /// usual question, with its difficulty.
    /// </summary>
    void UpdateDeck(WendlowQuestion question, bool correct)
    {
        if (correct && question.Difficulty == WendlowCityQuestionDifficulty.Onboarding)
            WendlowUserDataManager.RemoveOnboardingQuestion(question.QuestionId, CurrentCityConfig.CityId);
        else
            WendlowUserDataManager.AnsweredCityQuestion(question.QuestionId, CurrentCityConfig.CityId, correct, question.Difficulty);
    }

    void RewardAnswer(WendlowQuestion question, List<IEconomyItem> rewards, string reason = "Question")
    {
        RaiseStreak();
        GiveAnswerRewards(rewards, reason);
        GiveAnswerEventCurrency(reason);
        CountForQuests(question);
    }

    /// <summary>
    /// Each question counts for the city tracker; a medium or hard one counts a second time for its
    /// own.
    /// </summary>
    void CountForQuests(WendlowQuestion question)
    {
        Quests.CityQuestionsTracker.TriggerQuests();
        if (question.Difficulty == WendlowCityQuestionDifficulty.Medium)
            Quests.MediumQuestionsTracker.TriggerQuests();
        else if (question.Difficulty == WendlowCityQuestionDifficulty.Hard)
            Quests.HardQuestionsTracker.TriggerQuests();
    }

    /// <summary>
    /// Handed to LetFly and not awaited, so RewardAnswer goes on to event currency and quests at
    /// once.
    /// </summary>
    void GiveAnswerRewards(List<IEconomyItem> rewards, string reason) =>
        LetFly(AddAndShowRewards(rewards, reason, Token, null, useMultiplier: true, awaitAnimation: true, after: _questionLeaves));

    void GiveAnswerEventCurrency(string reason)
    {
        GiveEventCurrency(Assets.Board.QuestionCorrectMoment.GetItems(1), reason, useMultiplier: false, _questionLeaves);
        GiveEventCurrency(Assets.Board.MultipliedQuestionCorrectMoment.GetItems(1), reason, useMultiplier: true, _questionLeaves);
    }

    void RaiseStreak()
    {
        _economy.AddItem(Items.QuestionStreak.Create(1));
        // Read back after the addition, because the tracker takes the total and not the step: a
        // streak of 4 reports 5.
        Quests.QuestionStreakTracker.TriggerQuestsSetValue(_economy.AmountOf(Items.QuestionStreak));
    }

    void BreakStreak()
    {
        _economy.UpdateItem(Items.QuestionStreak.Create(0));
        Quests.QuestionStreakTracker.TriggerQuestsSetValue(0);
    }

    async Task OfferLifeBuoy()
    {
        // The push comes last because it shows the offer; the checks before it only read. At the
        // very second the cooldown ends, the offer is still held back.
        if (LifeBuoyOffer == null || Shields > 0 || _economy.AmountOf(Assets.Products.ShieldAd) < 1
            || OlvixApi.AssumedBackendTime.ToUnixTimestamp() <= (long)Preferences.Player.Float(LifeBuoyCooldown)
            || !await Stack.PushOfferIfOnSale(Offers, LifeBuoyOffer))
            return;
        // Reached only when the push returned true, so an offer that is not on sale starts no
        // cooldown.
        var again = OlvixApi.AssumedBackendTime.AddSeconds(FirebaseManager.GetRemoteConfigIntValue("life_buoy_rewarded_ad_refill_cooldown"));
        Preferences.Player.Set(LifeBuoyCooldown, (float)again.ToUnixTimestamp());
    }
}
