namespace Wendlow;

/// Where something new waits, and what has been looked at.
partial class CollectiblesTabViewController
{
    /// New when its page was opened. It stays marked until then.
    readonly HashSet<string> _marked = [];

    public override string Notification => WendlowManager.Cities.Any(IsClaimable) ? "!" : CountText(WendlowManager.Cities.Sum(NewItemsIn));

    static IReadOnlyList<CityConfig> SortedCities() =>
    [
        .. WendlowManager.Cities
            .OrderByDescending(IsClaimable)
            .ThenByDescending(NewItemsIn)
            .ThenByDescending(city => city == WendlowUserDataManager.GetProgressionCityConfig())
            .ThenByDescending(WendlowUserDataManager.VisitedCities.Contains)
            .ThenBy(city => city.GetCollectedCards(Wallet.Economy)),
    ];

    static string NotificationOf(CityConfig city) => IsClaimable(city) ? "!" : CountText(NewItemsIn(city));

    static string CountText(int count) => count == 0 ? "" : count.ToString();

    static bool IsClaimable(CityConfig city) => city.CityCollectibles.IsClaimable(Wallet.Economy);

    static int NewItemsIn(CityConfig city) => WendlowUserDataManager.VisitedCities.Contains(city) ? ItemsOf(city).Count(item => item.IsNew) : 0;

    static IEnumerable<IEconomyItem> ItemsOf(CityConfig city) => Wallet.Economy.GetItems([.. city.CityCollectibles.IncludedItems, .. city.SouvenirItemConfigs]);

    bool IsMarked(IEconomyItem item) => _marked.Contains(item.TypeName);

    /// On its page everything new is marked for the last time.
    void MarkNews(CityConfig city)
    {
        _marked.Clear();
        foreach (var item in ItemsOf(city).Where(item => item.IsNew))
        {
            _marked.Add(item.TypeName);
            item.SetSeen();
        }
    }

    void ShowNews(CollectiblesTabView view)
    {
        view.CollectablePacks.Refresh();
        var count = WendlowManager.Cities.Sum(NewItemsIn);
        view.RemoveNotificationsButton.Active = _open == null && count > 0;
        view.RemoveNotificationsButton.Badge.SetNotification(count);
        view.DuplicatesButton.Badge.SetNotification("!", Trades().OfType<IProductItem>().Any(Wallet.Economy.CanPurchase));
    }

    async Task ClearNotifications(FlowStack stack)
    {
        ConfirmScreen.Init(Terms.Get("ClearNotificationsHeader"), Terms.Get("ClearNotificationsMessage"), Terms.Get("Yes"), Terms.Get("No"),
            showCloseButton: true);
        if (!await stack.Push(ConfirmScreen))
            return;
        foreach (var item in WendlowManager.Cities.SelectMany(ItemsOf))
            item.SetSeen();
    }
}
