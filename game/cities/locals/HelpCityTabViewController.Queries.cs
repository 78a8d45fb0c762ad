namespace Wendlow;

/// How the city stands, for the page itself and for the home screen's badge and reminders.
partial class HelpCityTabViewController
{
    /// Raids do not count.
    public bool AllCityLocalsCompleted => _locals.All(Completed);

    bool EverybodyIsHappy => AllCityLocalsCompleted && _locals.All(NotAttacked);

    HelpCityPersonItemConfig? Cheapest => _locals.Where(local => NextPrice(local) != null).MinBy(local => NextPrice(local)!.Amount);

    public CompletionState GetCurrentState() =>
        !EverybodyIsHappy ? CompletionState.NotCompleted
        : Home.AllCitiesUnlocked() ? CompletionState.AllCompleted
        : WendlowUserDataManager.CurrentJourney.CompletedBoards.LastOrDefault()?.BoardId != _cityConfig.CityId ? CompletionState.Revisit
        : _chooseCityEnabled ? CompletionState.ChooseCity
        : CompletionState.Completed;

    public bool Completed(HelpCityPersonItemConfig local) => StepsCompleted(local) >= local.MaxAmount;

    public int StepsCompleted(HelpCityPersonItemConfig local) => _economy.AmountOf(local);

    public bool NotAttacked(HelpCityPersonItemConfig local) => !local.IsAttacked;

    public int GetCompletedAmount() => _locals.Sum(StepsCompleted);

    /// None when nobody has a step left. Of two who cost the same, the earlier counts.
    public IEconomyItem? GetCheapestUpgradeCost() => Cheapest is { } local ? NextPrice(local) : null;

    public HelpCityBuyButtonItemView? GetCheapestUpgradeBuyButtonItemView() =>
        Cheapest is { } local ? BuyButtons.FirstOrDefault(button => button.Config == local) : null;

    /// Who has been raided wants a repair first: `GetRepairableAmount` counts her.
    public int GetUpgradeableLocalsCount() => _locals.Count(local => !local.IsAttacked && CanAffordStep(local));

    public bool AnyCityLocalCompleted() => _locals.Any(Completed);

    /// None while raids are switched off, as they are by any number but 1.
    public int GetRepairableAmount() => FirebaseManager.GetRemoteConfigIntValue("pvp_attack_enabled") == 1 ? _locals.Count(local => local.IsAttacked) : 0;

    public bool IsStartingCity() => _isStartingCity;

    public bool CanRemove(HelpCityBuyButtonItemView itemView) => CanAffordStep(itemView.Config);

    public bool CanRepair(HelpCityBuyButtonItemView itemView) => itemView.Config.IsAttacked && _economy.CanRemove(_cityConfig.RepairCost.GetEconomyItem());

    bool CanAffordStep(HelpCityPersonItemConfig local) => NextPrice(local) is { } price && _economy.CanRemove(price);

    IEconomyItem? NextPrice(HelpCityPersonItemConfig local) => Completed(local) ? null : _costChain.CostAfter(StepsCompleted(local)).GetEconomyItem();
}
