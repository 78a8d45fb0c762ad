namespace Wendlow;

/// Where the player spends what she has earned: on those who live in the city. When everybody is happy, the journey goes on.
public sealed partial class HelpCityTabViewController : TabController<HelpCityTabView>
{
    public HomeViewController Home { get; set; } = null!;
    public IHelpCityTabTrackingListener? TrackingListener { get; set; }
    public TriggerQuestTracker HelpLocalTracker { get; set; } = null!;

    /// Tells how much cash is missing, and leads to where there is some.
    public ConfirmViewController KeepHelpingScreen { get; set; } = null!;

    /// The next time the page opens, it points at the cheapest step.
    public bool ForceArrow { get; set; }

    public bool AllCityLocalsCompleted => City.LocalsCompleted();

    static CityConfig City => WendlowUserDataManager.GetCurrentCityConfig();

    public override void InitView(HelpCityTabView view)
    {
        view.HelpCityItemPreviewPool.SetForEach(City.HelpCityPersonItemConfigs, (local, row) => row.Init(Wallet.Economy, local));
        view.Ticket.SetProgress(GetCompletedAmount(), City.HelpCityPersonItemConfigs.Sum(local => local.MaxAmount));
        ShowPrices(view);
        ShowState(view);
    }

    /// The player may have travelled or earned something since.
    public override Task Activate(CancellationToken token)
    {
        KolvaneTrackingController.Instance?.LogEvent("Activated_Locals_Tab");
        InitView(View);
        Home.Board.ResetDiceRollsSinceAffordHelpLocal();
        return base.Activate(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        var buttons = View.BuyHelpCityItemViewPool;
        actions.Add(ActionNames.HelpLocal, buttons.OnItemClickedAsync, button => Buy(stack, button),
            step => buttons.GetItemViews()[Math.Clamp(step.Number, 0, buttons.GetItemViews().Count - 1)]);
        actions.Add("Travel", View.Ticket.TravelButton.OnClickAsync, Travel);
    }

    public static CompletionState GetCurrentState() =>
        !City.LocalsCompleted() || City.HelpCityPersonItemConfigs.Any(local => local.IsAttacked) ? CompletionState.NotCompleted
        : City != WendlowUserDataManager.GetProgressionCityConfig() ? CompletionState.Revisit
        : WendlowUserDataManager.GetNextLockedCity() == null ? CompletionState.AllCompleted
        : CompletionState.Completed;

    /// Steps of help in the whole city.
    public static int GetCompletedAmount() => City.HelpCityPersonItemConfigs.Sum(StepsCompleted);

    public int GetUpgradeableLocalsCount() => City.HelpCityPersonItemConfigs.Count(local => !local.IsAttacked && IsAffordable(local));

    public int GetRepairableAmount() => City.HelpCityPersonItemConfigs.Count(local => local.IsAttacked && IsAffordable(local));

    public IEconomyItem? GetCheapestUpgradeCost() => City.HelpCityPersonItemConfigs.Select(PriceOf).OfType<IEconomyItem>().MinBy(price => price.Amount);

    public bool AnyCityLocalCompleted() => City.GetHappyLocals() > 0;

    public bool IsStartingCity() => City.IsOnboarding;

    static bool IsAffordable(HelpCityPersonItemConfig local) => PriceOf(local) is { } price && Wallet.Economy.CanRemove(price);

    static int StepsCompleted(HelpCityPersonItemConfig local) => Wallet.Economy.AmountOf(local);

    /// Of the repair, or of the next step. Null when there is nothing to do.
    static IEconomyItem? PriceOf(HelpCityPersonItemConfig local) =>
        local.IsAttacked ? City.RepairCost.GetEconomyItem()
        : StepsCompleted(local) < local.MaxAmount ? City.HelpCityCostChain.CostAfter(StepsCompleted(local)).GetEconomyItem()
        : null;

    static void ShowPrices(HelpCityTabView view) => view.BuyHelpCityItemViewPool.SetForEach(City.HelpCityPersonItemConfigs, (local, button) =>
    {
        var price = PriceOf(local);
        button.Init(local, StepsCompleted(local), price, price != null && Wallet.Economy.CanRemove(price));
    });

    static void ShowState(HelpCityTabView view)
    {
        var next = WendlowUserDataManager.GetNextLockedCity()?.CityName;
        var newest = WendlowUserDataManager.GetProgressionCityConfig().CityName;
        var (title, travel) = GetCurrentState() switch
        {
            CompletionState.Completed => ("HelpCityPerson/TicketReady", "HelpCityPerson/Travel"),
            CompletionState.Revisit => ("HelpCityPerson/EverybodyHappy", "HelpCityPerson/TravelBack"),
            CompletionState.AllCompleted => ("HelpCityPerson/WorldHappy", ""),
            _ => (next == null ? "HelpCityPerson/LastCity" : "HelpCityPerson/Ticket", ""),
        };
        view.Ticket.Show(Terms.Format(title, next, City.CityName),
            Terms.Format(travel, GetCurrentState() == CompletionState.Revisit ? newest : next));
    }

    Task Travel() => GetCurrentState() == CompletionState.Revisit ? Home.FlyBack() : Home.OpenWorldMap(Home.GetNextLockedCity());
}
