namespace Wendlow;

/// How far the player has come in the city.
partial class CityConfig
{
    /// Steps of one local that count for the score.
    const int MostSteps = 5;

    public int GetCompletedLocalSteps() => HelpCityPersonItemConfigs.Sum(local => Math.Clamp(Owned(local), 0, MostSteps));

    public int GetCompletedJobs() => JobItemConfigs.Count(job => Owned(job) >= job.MaxAmount);

    public int GetCompletedLandmarks() => SightItems.Count(sight => Owned(sight) > 0);

    public int GetCompletedSouvenirs() => SouvenirItemConfigs.Count(souvenir => Owned(souvenir) > 0);

    public int GetCollectedCards() => CityCollectibles.GetTrackedItemAmount(_economy);

    /// −1 before the first one.
    public int GetKnowledgeTier() => CityKnowledgeConfig.CurrentTierIndex(Owned(CityKnowledgeConfig));

    /// What all the help costs that the locals still need.
    public int GetRemainingHelpCost()
    {
        var prices = HelpCityCostChain;
        return HelpCityPersonItemConfigs.Sum(local => prices.Skip(Owned(local)).Sum(price => price.Amount));
    }

    /// Those who have had all the help there is.
    public int GetHappyLocals() => HelpCityPersonItemConfigs.Count(local => Owned(local) >= local.MaxAmount);

    public bool LocalsCompleted() => GetHappyLocals() == HelpCityPersonItemConfigs.Count;
}
