/*
 * Keeps the score in step with what the player owns. FollowScore counts once at the start and
 * again whenever a type listed by ScoreTypes changes. Each count runs from UpdatePlayerScore
 * through GetPlayerScore, which writes the total of CountScore into the progression currency;
 * UpdatePlayerScore then carries the difference into the scores of the document. Whatever
 * CountScore learns to count needs its type in ScoreTypes too, or its changes start no count.
 */
namespace Wendlow;

/// The player's score. It is no purse that fills up: it is counted anew from all that she has done, and is her experience.
partial class WendlowUserDataManager
{
    /// More than anybody can earn at once.
    const int LargestGain = 100_000;

    /// <summary>
    /// The order matters: CountScore pairs each name with the worth at the same place, so
    /// QuestionCorrects3 earns ScorePerOnboardingQuestion. Zip stops at the shorter list, so a name
    /// without a worth would count for nothing and raise no error.
    /// </summary>
    static readonly string[] Answers = ["QuestionCorrects0", "QuestionCorrects1", "QuestionCorrects2", "QuestionCorrects3", "QuestionCorrectsWorld"];

    /// Follows everything that brings points.
    public static void FollowScore(Economy economy)
    {
        var types = ScoreTypes().Select(type => type.TypeName).ToHashSet();
        economy.RegisterItemUpdatedCallback((_, type, _) =>
        {
            if (types.Contains(type.TypeName))
                UpdatePlayerScore();
        });
        UpdatePlayerScore();
    }

    /// Counts, and brings the experience up to date.
    public static new int GetPlayerScore()
    {
        var economy = Wallet.Economy;
        var score = CountScore(ScoreConfig.Current);
        if (economy.GetItem(EconomyManager.Instance.ProgressionCurrencyConfig) is { } experience && experience.Amount != score)
        {
            // A copy, so that listeners hear of the difference.
            var counted = experience.Copy();
            counted.Amount = score;
            economy.UpdateItem(counted);
        }
        return score;
    }

    /// Also brings the scores up to date that others see.
    public static void UpdatePlayerScore()
    {
        // Has to be read first, since GetPlayerScore overwrites the experience with the new count.
        var before = EconomyManager.Instance.ProgressionCurrencyAmount;
        var score = GetPlayerScore();
        // With the experience at 500, a new count of 530 and a PlayerScore of 500, the setting
        // gives a gain of 30 at once. Without it the gain is 0 now, and the 30 follow at the next
        // call, when the experience already stands at 530.
        var gain = (FirebaseManager.GetRemoteConfigBoolValue("NewScoreEnabled") ? score : before) - Data.PlayerScore;
        if (gain > LargestGain)
            Log.Error($"Player score increased by more than {LargestGain}. Ignoring the increase.");
        // A gain of exactly 100,000 still passes. A larger one leaves the document as it was, so
        // the same difference turns up again at the next count.
        if (gain is 0 or > LargestGain)
            return;
        // A negative gain gets here too: it lowers PlayerScore, but leaves the timestamp and the
        // weekly and monthly scores alone.
        Data.PlayerScore += gain;
        if (gain > 0)
        {
            Data.PlayerScoreTimestamp = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
            // Comes before the additions, so that nothing it does to the scores of a period can
            // take these points away.
            RefreshPeriods();
            Data.WeeklyScore += gain;
            Data.MonthlyScore += gain;
        }
        SetDirty();
    }

    static IEnumerable<IItemFactory> ScoreTypes() =>
    [
        .. Answers.Append(nameof(EconomyAssets.ThousandExperience)).Select(name => name.GetItemFactory()!),
        .. WendlowManager.Cities.SelectMany(city => city.ItemConfigs),
    ];

    static int CountScore(ScoreConfig points) =>
        Answers.Zip([points.ScorePerEasyQuestions, points.ScorePerMediumQuestions, points.ScorePerHardQuestions, points.ScorePerOnboardingQuestion,
            points.ScorePerWorldQuestions],
            (type, worth) => Owned(type) * worth).Sum()
        + Owned(nameof(EconomyAssets.ThousandExperience)) * 1000
        + WendlowManager.Cities.Sum(city => CountScore(city, points));

    /// <summary>
    /// The tier is an index into the knowledge points, and the lower tiers count as well: with 5,
    /// 10 and 20 points, tier -1 gives 0, tier 0 gives 5 and tier 1 gives 15. The bonus for the
    /// pack needs at least one card, or a city that has none to collect would earn it.
    /// </summary>
    static int CountScore(CityConfig city, ScoreConfig points)
    {
        int[] knowledge = [points.ScorePerCityKnowledge1, points.ScorePerCityKnowledge2, points.ScorePerCityKnowledge3];
        var cards = city.GetCollectedCards();
        return city.GetCompletedLocalSteps() * points.ScorePerLocalStep
            + city.GetCompletedJobs() * points.ScorePerJobCompleted
            + city.GetCompletedLandmarks() * points.ScorePerLandmarkCompleted
            + city.GetCompletedSouvenirs() * points.ScorePerSouvenir
            + knowledge.Take(city.GetKnowledgeTier() + 1).Sum()
            + cards * points.ScorePerCard
            + (cards > 0 && cards == city.CityCollectibles.ItemsToTrack.Count ? points.ScorePerCardPack : 0);
    }

    static int Owned(string type) => type.GetEconomyItem()?.Amount ?? 0;
}
