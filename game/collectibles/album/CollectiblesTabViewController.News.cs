namespace Wendlow;

/// Where something new waits, and what has been looked at.
partial class CollectiblesTabViewController
{
    /// So many are marked as seen in one frame.
    const int ClearSouvenirYieldInterval = 25, ClearPackYieldInterval = 5;

    int[] _cardsOnPage = [];

    public ConfirmViewController ConfirmViewController { get; set; } = null!;

    public override string Notification
    {
        get
        {
            GetNotifications(out var count, withClaimable: true);
            return count == 0 ? "" : HasClaimablePack() ? "!" : count.ToString();
        }
    }

    public void GetNotifications(out int count, bool withClaimable) => count = CityConfigList.CityConfigs.Sum(city => NewsIn(city, withClaimable));

    public bool HasClaimablePack() => CollectablePacks.Any(PackIsClaimable);

    /// Sorts the cities: first those where something waits, then the newest one, those that she has been to, and the emptiest.
    void SetupData()
    {
        var boards = WendlowUserDataManager.CurrentJourney.CompletedBoards;
        IEnumerable<CityConfig> cities = CityConfigList.CityConfigs;
        if (boards.Count > 0)
            cities = cities
                .OrderByDescending(city => city.IsProgressionCity)
                .ThenByDescending(city => boards.Exists(board => board?.BoardId == city.CityId))
                .ThenBy(city => city.CityCollectibles.GetTrackedItemAmount(Economy));
        View.SortedCities =
            [.. cities.OrderByDescending(city => PackIsClaimable(city.CityCollectibles)).ThenByDescending(city => NewsIn(city, withClaimable: true))];
        _collectablePacksSorted = [.. View.SortedCities.Select(city => city.CityCollectibles)];
    }

    bool PackIsClaimable(ICollectiblePackItemConfig pack) => pack.IsClaimable(Economy);

    void GetPackNotifications(ICollectiblePackItemConfig? pack, out int count, bool withClaimable) =>
        count = CityConfigList.CityConfigs.FirstOrDefault(city => city.CityCollectibles == pack) is { } home ? NewsIn(home, withClaimable) : 0;

    /// A city that she has never seen has no news for her.
    int NewsIn(CityConfig city, bool withClaimable) => !city.IsUnlocked ? 0
        : (withClaimable && PackIsClaimable(city.CityCollectibles) ? 1 : 0)
        + city.SouvenirItemConfigs.Count(souvenir => !souvenir.Seen(Economy))
        + OwnedCards(city.CityCollectibles).Count(card => !card.IsCollectibleSeen());

    IEnumerable<CollectibleCurrencyItem> OwnedCards(ICollectiblePackItemConfig pack) =>
        pack.ItemsToTrack.Select(Economy.GetItem).OfType<CollectibleCurrencyItem>().Where(card => card.Amount > 0);

    int[] AmountsOf(ICollectiblePackItemConfig pack) => [.. pack.ItemsToTrack.Select(Economy.AmountOf)];

    /// Cards may have been traded, or have come out of a pack, since the last look.
    public override void Refresh()
    {
        if (_currentCollectablePackItemConfig is not { } pack)
            View.ActiveCollectiblePacksScrollerViewPool.Refresh();
        else if (!AmountsOf(pack).SequenceEqual(_cardsOnPage))
            LoadCollectablePack(pack);
        UpdateNotificationClearButton();
        View.DuplicatesButton.Badge.SetNotification("!", Trades().OfType<IProductItem>().Any(Economy.CanPurchase));
    }

    void ShowBadge(CollectiblePackScrollerCellView cell, ICollectiblePackItemConfig pack)
    {
        GetPackNotifications(pack, out var count, withClaimable: true);
        var claimable = PackIsClaimable(pack);
        cell.CollectiblePackEconomyItemView.SetNotification(claimable ? "!" : count.ToString(), claimable || count > 0);
    }

    void UpdateNotificationForPack(ICollectiblePackItemConfig pack)
    {
        var place = _collectablePacksSorted!.IndexOf(pack);
        if (View.ActiveCollectiblePacksScrollerViewPool.CellViews.FirstOrDefault(cell => cell.Index == place) is { } shown)
            ShowBadge(shown, pack);
        UpdateNotificationClearButton();
    }

    void RefreshVisiblePackNotifications()
    {
        if (_collectablePacksSorted == null)
            return;
        foreach (var cell in View.ActiveCollectiblePacksScrollerViewPool.CellViews)
            ShowBadge(cell, _collectablePacksSorted[cell.Index]);
    }

    void UpdateNotificationClearButton()
    {
        GetNotifications(out var count, withClaimable: false);
        View.NotificationCountItem.SetNotification(count);
        View.RemoveNotificationsButton.Active = count > 0;
    }

    void SetPackNotificationsAsSeen(ICollectiblePackItemConfig pack, bool updateNotification)
    {
        foreach (var card in OwnedCards(pack))
            card.SetCollectibleSeen();
        if (updateNotification)
            UpdateNotificationForPack(pack);
    }

    void SetSouvenirNotificationsAsSeen(int sortedIndex)
    {
        foreach (var souvenir in View.SortedCities.ElementAtOrDefault(sortedIndex)?.SouvenirItemConfigs ?? [])
            souvenir.SetSeen(Economy);
    }

    async Task ClearNotifications(FlowStack stack, CancellationToken token)
    {
        ConfirmViewController.Init(Terms.Get("ClearNotificationsHeader"), Terms.Get("ClearNotificationsMessage"), Terms.Get("Yes"), Terms.Get("No"),
            showCloseButton: true);
        if (await stack.Push(ConfirmViewController))
            await ClearAllCollectibleNotificationsAsync(token);
    }

    async Task ClearAllCollectibleNotificationsAsync(CancellationToken token)
    {
        foreach (var (i, souvenir) in CityConfigList.CityConfigs.SelectMany(city => city.SouvenirItemConfigs).Index())
        {
            souvenir.SetSeen(Economy);
            if ((i + 1) % ClearSouvenirYieldInterval == 0)
                await Game.NextFrame(token);
        }
        foreach (var (i, pack) in _collectablePacksSorted!.Index())
        {
            SetPackNotificationsAsSeen(pack, updateNotification: false);
            if ((i + 1) % ClearPackYieldInterval == 0)
                await Game.NextFrame(token);
        }
        RefreshVisiblePackNotifications();
        UpdateNotificationClearButton();
    }
}
