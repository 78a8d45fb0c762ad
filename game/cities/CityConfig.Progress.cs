namespace Wendlow;

/// How far the player has come in the city.
partial class CityConfig
{
    /// Steps of one local that count for the score.
    const int MostSteps = 5;

    public int GetCompletedLocalSteps() => HelpCityPersonItemConfigs.Sum(local => Math.Clamp(_economy.AmountOf(local), 0, MostSteps));

    public int GetCompletedJobs() => JobItemConfigs.Count(job => _economy.AmountOf(job) >= job.MaxAmount);

    public int GetCompletedLandmarks() => SightItems.Count(sight => _economy.AmountOf(sight) > 0);

    public int GetCompletedSouvenirs() => SouvenirItemConfigs.Count(souvenir => _economy.AmountOf(souvenir) > 0);

    public int GetCollectedCards() => CityCollectibles.GetTrackedItemAmount(_economy);

    /// −1 before the first one.
    public int GetKnowledgeTier() => CityKnowledgeConfig.CurrentTierIndex(_economy.AmountOf(CityKnowledgeConfig));

    /// What all the help costs that the locals still need.
    public int GetRemainingHelpCost()
    {
        var prices = HelpCityCostChain;
        return HelpCityPersonItemConfigs.Sum(local => prices.Skip(_economy.AmountOf(local)).Sum(price => price.Amount));
    }

    /// Those who have had all the help there is.
    public int GetHappyLocals() => HelpCityPersonItemConfigs.Count(local => _economy.AmountOf(local) >= local.MaxAmount);

    public bool LocalsCompleted() => GetHappyLocals() == HelpCityPersonItemConfigs.Count;
}
