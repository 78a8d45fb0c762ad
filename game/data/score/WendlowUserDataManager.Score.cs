namespace Wendlow;

/// The player's score. It is no purse that fills up: it is counted anew from all that she has done, and is her experience.
partial class WendlowUserDataManager
{
    /// More than anybody can earn at once.
    const int LargestGain = 100_000;

    /// Those that belong to no city. All others are counted with their cities.
    public static void SetSpecialSouvenirItemConfigs(IReadOnlyList<SouvenirItemConfig> souvenirs) => Own.Value.SpecialSouvenirs = souvenirs;

    public static int GetCompletedSpecialSouvenirs(Economy economy) => Own.Value.SpecialSouvenirs.Count(souvenir => economy.AmountOf(souvenir) > 0);

    public static void AddScoreItemFactories(IEnumerable<IItemFactory> scoreItemFactories)
    {
        foreach (var factory in scoreItemFactories)
            AddScoreItemFactory(factory);
    }

    /// The score is counted anew whenever this balance changes. Never the experience itself, which the counting changes.
    public static void AddScoreItemFactory(IItemFactory scoreItemFactory) => Own.Value.ScoreItems.Add(scoreItemFactory.TypeName);

    /// Whatever has changed, the whole score is counted.
    public static void ScoreItemUpdate(IEconomyItem economyItem, IItemFactory factory) => UpdatePlayerScore();

    /// Counts, and brings the experience up to date.
    public static new int GetPlayerScore()
    {
        var score = CountScore(ScoreConfig.Current);
        if (Economy.GetItem(Items.ProgressionCurrency) is { } experience && experience.Amount != score)
        {
            // A copy, so that listeners hear of the difference.
            var counted = experience.Copy();
            counted.Amount = score;
            Economy.UpdateItem(counted);
        }
        return score;
    }

    public static void RefreshExperience() => GetPlayerScore();

    /// Counts, and also brings the scores up to date that others see.
    public static void UpdatePlayerScore()
    {
        var before = EconomyManager.Instance.ProgressionCurrencyAmount;
        var score = GetPlayerScore();
        if (!FirebaseManager.GetRemoteConfigBoolValue("NewScoreEnabled"))
        {
            Log.Info($"New scoring not enabled in Firebase. Would have set player score to {score} but keeping it at {before}");
            score = before;
        }
        var gain = score - Data.PlayerScore;
        if (gain > LargestGain)
            Log.Error($"Player score increased by more than {LargestGain}. Ignoring the increase.");
        if (gain is 0 or > LargestGain)
            return;
        Data.PlayerScore = score;
        if (gain > 0)
        {
            Data.PlayerScoreTimestamp = Now;
            RefreshPeriods();
            Data.WeeklyScore += gain;
            Data.MonthlyScore += gain;
            if (WendlowManager.TeamsManager.BelongsToTeam)
                EarnForTeam(gain).Forget();
        }
        SetDirty().Forget();
    }

    /// Marks every level that has been reached as paid, and pays nothing. Not for the start: a level reached just before closing is still owed.
    public static void SetClaimedExperienceTiers()
    {
        if (Items.ProgressionCurrency is not TieredCurrencyItemConfig levels)
            return;
        foreach (var (index, goal) in levels.TierGoals.Index())
            if (Economy.GetItem(levels) is TieredCurrencyItem experience && experience.Amount >= goal && !experience.IsTierClaimed(index))
            {
                Log.Info($"Tier{goal} is completed but not claimed. Setting it to claimed.");
                experience.SetTierClaimed(index, Economy, levels);
            }
    }

    static int CountScore(ScoreConfig points) =>
        Owned(CorrectsOf(WendlowCityQuestionDifficulty.Onboarding)) * points.ScorePerOnboardingQuestion
        + Owned(CorrectsOf(WendlowCityQuestionDifficulty.Easy)) * points.ScorePerEasyQuestions
        + Owned(CorrectsOf(WendlowCityQuestionDifficulty.Medium)) * points.ScorePerMediumQuestions
        + Owned(CorrectsOf(WendlowCityQuestionDifficulty.Hard)) * points.ScorePerHardQuestions
        + Owned(WorldCorrects) * points.ScorePerWorldQuestions
        + Cities.Sum(city => CountScore(city, points))
        + GetCompletedSpecialSouvenirs(Economy) * points.ScorePerSouvenir
        + Economy.AmountOf(Items.ThousandExperience) * 1000;

    static int CountScore(CityConfig city, ScoreConfig points)
    {
        int[] knowledge = [points.ScorePerCityKnowledge1, points.ScorePerCityKnowledge2, points.ScorePerCityKnowledge3];
        var economy = Economy;
        var cards = city.GetCollectedCards(economy);
        return city.GetCompletedLocalSteps(economy) * points.ScorePerLocalStep
            + city.GetCompletedJobs(economy) * points.ScorePerJobCompleted
            + city.GetCompletedLandmarks(economy) * points.ScorePerLandmarkCompleted
            + city.GetCompletedSouvenirs(economy) * points.ScorePerSouvenir
            + knowledge.Take(city.GetKnowledgeTier(economy) + 1).Sum()
            + cards * points.ScorePerCard
            + (cards > 0 && cards == city.CityCollectibles.ItemsToTrack.Count ? points.ScorePerCardPack : 0);
    }

    static int Owned(string type) => Economy.AmountOf(Economy.GetFactory(type));
}
