namespace Wendlow;

/// Events and offers. Both wait for their first update, which comes with the board: by then the economy is there.
partial class GameEntryPointInjector
{
    async Task ConnectEvents()
    {
        var bridge = new WendlowTeamInfoBridge(assets.Events.EventFeatureController, assets.Home.HomeScreen);
        await EventsManager.Init(() => WendlowUserDataManager.MinifiedData, () => WendlowUserDataManager.MinifiedTeamData,
            WendlowUserDataManager.GetEventsUserData, WendlowUserDataManager.SetEventsUserData, bridge);
        // She may have been thrown out while she was away.
        if (string.IsNullOrEmpty(WendlowUserDataManager.GetTeamId()))
            WendlowTeamInfoBridge.ForgetTeamEvents();
    }

    void StartEvents()
    {
        var points = assets.Events.EventPoints;
        points.Init(OlvixApi.PlayerID, () => WendlowManager.TeamsManager.TeamId);
        EventsManager.OnGetGroupPlayers += points.FetchedEventStats;
        EventsManager.OnEventJoinStatusChanged += points.JoinStatusChanged;
        WendlowManager.TeamsManager.OnTeamJoinedStatusChanged += points.OnTeamJoinStatus;
        assets.Events.EventFeatureController.Init(EconomyInjector.Economy, WendlowManager.UserDataManager, () => OlvixApi.AssumedBackendTime,
            [points, assets.Events.LocalEventPoints], activationsPrefix: "", assets.Analytics.Tracking);
    }

    void AddEvents()
    {
        var events = WendlowManager.EventConfig = assets.Events.EventConfig;
        assets.Events.EventFeatureController.AddFeatures(events.FeatureSchedules, events.EventContent);
    }

    void StartOffers()
    {
        var offers = WendlowManager.OfferFeatureController = assets.Offers.OfferFeatureController;
        offers.Init(EconomyInjector.Economy, WendlowManager.UserDataManager, () => OlvixApi.AssumedBackendTime, [], "offer", gameEventTrackingListener: null);
    }

    /// Called after the overrides have been read: the economy has to know their products, or they would be paid and never given.
    void AddOffers()
    {
        var offers = assets.Offers.OfferConfig;
        foreach (var offer in offers.OfferContent)
        {
            offer.Init(EconomyInjector.Economy);
            EconomyInjector.AddItemConfigs(offer.RemoteProducts);
        }
        assets.Offers.OfferFeatureController.AddFeatures(offers.FeatureSchedules, offers.OfferContent);
    }
}
