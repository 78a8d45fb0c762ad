namespace Wendlow;

/// Where the player spends what she has earned: on those who live in the city. When everybody is happy, the journey goes on.
public sealed partial class HelpCityTabViewController : TabController<HelpCityTabView>
{
    CityConfig _city = null!;
    Economy _economy = null!;

    public HomeViewController Home { get; set; } = null!;

    /// Tells how much cash is missing, and leads to where there is some.
    public ConfirmViewController KeepHelpingScreen { get; set; } = null!;

    public bool AllCityLocalsCompleted => _city.LocalsCompleted();

    public override void InitView(HelpCityTabView view)
    {
        (_city, _economy) = (WendlowUserDataManager.GetCurrentCityConfig(), EconomyManager.Instance.Economy);
        view.HelpCityItemPreviewPool.SetForEach(_city.HelpCityPersonItemConfigs, (local, row) => row.Init(_economy, local));
        view.Ticket.SetProgress(GetCompletedAmount(), _city.HelpCityPersonItemConfigs.Sum(local => local.MaxAmount));
        ShowPrices(view);
        ShowState(view);
    }

    /// The player may have travelled or earned something since.
    public override Task Activate(CancellationToken token)
    {
        InitView(View);
        return base.Activate(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add(View.BuyHelpCityItemViewPool.OnItemClickedAsync, button => Buy(stack, button));
        actions.Add("Travel", View.Ticket.TravelButton.NextClick, Travel);
    }

    public CompletionState GetCurrentState() =>
        !AllCityLocalsCompleted || _city.HelpCityPersonItemConfigs.Any(local => local.IsAttacked) ? CompletionState.NotCompleted
        : _city != WendlowUserDataManager.GetProgressionCityConfig() ? CompletionState.Revisit
        : WendlowUserDataManager.GetNextLockedCity() == null ? CompletionState.AllCompleted
        : CompletionState.Completed;

    /// Steps of help in the whole city.
    public int GetCompletedAmount() => _city.HelpCityPersonItemConfigs.Sum(StepsCompleted);

    /// How many locals the player can afford to help.
    public int GetUpgradeableLocalsCount() => _city.HelpCityPersonItemConfigs.Count(local => PriceOf(local) is { } price && _economy.CanRemove(price));

    int StepsCompleted(HelpCityPersonItemConfig local) => _economy.GetItem(local)!.Amount;

    /// Of the repair, or of the next step. Null when there is nothing to do.
    IEconomyItem? PriceOf(HelpCityPersonItemConfig local) =>
        local.IsAttacked ? _city.RepairCost : StepsCompleted(local) < local.MaxAmount ? _city.HelpCityCostChain[StepsCompleted(local)] : null;

    void ShowPrices(HelpCityTabView view) => view.BuyHelpCityItemViewPool.SetForEach(_city.HelpCityPersonItemConfigs, (local, button) =>
    {
        var price = PriceOf(local);
        button.Init(local, StepsCompleted(local), price, price != null && _economy.CanRemove(price));
    });

    void ShowState(HelpCityTabView view)
    {
        var (next, newest) = (WendlowUserDataManager.GetNextLockedCity()?.CityName, WendlowUserDataManager.GetProgressionCityConfig().CityName);
        var (title, travel) = GetCurrentState() switch
        {
            CompletionState.Completed => ("HelpCityPerson/TicketReady", "HelpCityPerson/Travel"),
            CompletionState.Revisit => ("HelpCityPerson/EverybodyHappy", "HelpCityPerson/TravelBack"),
            CompletionState.AllCompleted => ("HelpCityPerson/WorldHappy", ""),
            _ => (next == null ? "HelpCityPerson/LastCity" : "HelpCityPerson/Ticket", ""),
        };
        view.Ticket.Show(string.Format(Terms.Get(title), next, _city.CityName), string.Format(Terms.Get(travel), GetCurrentState() == CompletionState.Revisit ? newest : next));
    }

    Task Travel() => GetCurrentState() == CompletionState.Revisit ? Home.FlyBack() : Home.UnlockNextCity();
}
