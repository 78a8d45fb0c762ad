namespace Wendlow;

/// How far the player has come in the city.
partial class CityConfig
{
    /// Steps of one local that count for the score.
    const int MostSteps = 5;

    const float StepsOfAJob = JobItemView.Steps, CheckpointsOfALandmark = 3;

    public int GetCompletedLocalSteps(Economy economy) => HelpCityPersonItemConfigs.Sum(local => Math.Clamp(economy.AmountOf(local), 0, MostSteps));

    public int GetCompletedJobs(Economy economy) => JobItemConfigs.Count(job => economy.AmountOf(job) >= job.MaxAmount);

    public int GetCompletedLandmarks(Economy economy) => SightItems.Count(sight => economy.AmountOf(sight) > 0);

    public SightsItemConfig? GetLastCompletedLandmark(Economy economy) => SightItems.LastOrDefault(sight => economy.AmountOf(sight) > 0);

    public int GetCompletedSouvenirs(Economy economy) => SouvenirItemConfigs.Count(souvenir => economy.AmountOf(souvenir) > 0);

    public int GetCollectedCards(Economy economy) => CityCollectibles.GetTrackedItemAmount(economy);

    /// −1 before the first one.
    public int GetKnowledgeTier(Economy economy) => CityKnowledgeConfig.CurrentTierIndex(economy.AmountOf(CityKnowledgeConfig));

    public int CurrentTierIndex(Economy economy) => GetKnowledgeTier(economy);

    public float GetKnowledgeProgress(Economy economy) =>
        Math.Clamp((float)economy.AmountOf(CityKnowledgeConfig) / Math.Max(1, CityKnowledgeConfig.LastTierGoal()), 0, 1);

    /// From 0 to 1. The checkpoints of the landmark that is under way may count as parts of it.
    public float GetLandmarkProgress(Economy economy, bool withCurrentLandmarkProgression)
    {
        if (SightItems.Count == 0)
            return 0;
        var checkpoints = withCurrentLandmarkProgression ? Journey.SaveDataForCity(CityId)?.LandmarkCheckpoint ?? 0 : 0;
        return Math.Clamp(checkpoints / CheckpointsOfALandmark + GetCompletedLandmarks(economy), 0, SightItems.Count) / SightItems.Count;
    }

    /// Knowledge, jobs and landmarks count 1 each, where the city has them.
    public (float Done, float Total) GetProgress(Economy economy)
    {
        var jobs = JobItemConfigs.Count == 0 ? 0 : JobItemConfigs.Sum(economy.AmountOf) / (StepsOfAJob * JobItemConfigs.Count);
        return (GetKnowledgeProgress(economy) + jobs + GetLandmarkProgress(economy, true), 1 + Math.Sign(JobItemConfigs.Count) + Math.Sign(SightItems.Count));
    }

    public int GetHappyLocals() => HelpCityPersonItemConfigs.Count(local => Wallet.Economy.AmountOf(local) >= local.MaxAmount);

    public bool LocalsCompleted() => GetHappyLocals() == HelpCityPersonItemConfigs.Count;
}
