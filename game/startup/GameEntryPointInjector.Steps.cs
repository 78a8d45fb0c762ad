/*
 * Lists what the start does, from reading the shipped files to the report of the session, as named
 * steps that call the other methods of this class. Steps seldom hand each other results directly;
 * they leave them in shared state such as _connection, _content, EconomyInjector and
 * _starDestinations, so the place in the list is what makes sure that a value is there. Roughly,
 * the connection comes first, then the player and her document, then remote values, cities and
 * items, and then the economy with the screens that use it. Moving a line means checking what its
 * method reads and who reads what it leaves.
 */
using static Wendlow.StartStep;

namespace Wendlow;

/// The order of the start, a line a step. A feature adds its lines behind what they need.
partial class GameEntryPointInjector
{
    /// <summary>
    /// The one step name held in a constant, so other code in this assembly can refer to the step
    /// without repeating its text. LoadCities runs under it, ahead of the steps that go through
    /// WendlowManager.Cities to gather score items and report progress.
    /// </summary>
    internal const string CitiesStep = "Cities";

    /// <summary>
    /// Each read builds a new list. The lambdas matter: "Analytics" and "Film" read their task
    /// fields when the step runs, whereas a task passed directly would be the completed one from
    /// before the work began. Both are pairs, begun at one line and awaited at a later one, so that
    /// other steps go on meanwhile. "Film allowed" must stay between "Film begun", which clears the
    /// flag, and "Film", which would otherwise wait without end. The loaded values never fall on
    /// the way from 0.01 to 1, so a new one belongs between those of its neighbours.
    /// </summary>
    internal IReadOnlyList<StartStep> Steps =>
    [
        Local("Content", ReadContent),
        Local("Catalogues", assets.MakeAll),
        Once("Frame rate", WatchFrameRate),
        Optional("Board begun", () => assets.Home.Board.Prepare()),
        Once("First second", () => _firstSecond),
        Once("Deleted account", ConfirmDeletion),
        Once("Bar", BeginLoading, loaded: 0.01f),
        Local("Shared looks", RegisterShared, loaded: 0.02f),

        Optional("Console", () => assets.Developer.DevConsoleMenu.Init(), loaded: 0.03f),
        Optional("Developer menu", StartDevMenu, loaded: 0.05f),

        Local("Sound", () => AudioManager.Instance.Init(AudioConfigList.Shipped())),

        Optional("Consent", AskForConsent),
        Optional("Session", () => SessionManager.Instance.Init()),
        Required("Service", async () => _connection = (await Game.Outside(connect())).Adopt()),
        Optional("Attribution", StartAttribution, loaded: 0.07f),

        Local("Tooltips", () => ToolTipManager.Instance.Init(assets.Startup.ToolTipManagerData)),
        Optional("Haptics", () => SessionManager.Instance.RegisterListener(new HapticFeedback()), loaded: 0.1f),
        Local("Celebration", () => Scene.Kept.Add(new CompletedExplosions())),
        Once("A frame", () => Game.NextFrame(Game.RunToken)),

        Optional("Analytics begun", BeginAnalytics, loaded: 0.2f),
        Required("Content client", ConnectContent),
        Optional("Analytics", () => _analyticsStart),
        Optional("Tracking", BeginTracking),

        Required("Player", ConnectPlayer),
        Once("Save watch", () => { Scene.Kept.Add(new SaveWatch(assets.Safekeeping.UnsavedQuitDialog, assets.Safekeeping.MovedDialog, screens)); }),
        Local("Pages", OpenDocument),
        Optional("Sign-in", StartSignIn),
        Optional("Creator codes", StartCreators),
        Optional("Feedback and sharing", StartOutreach),

        // For a developer each advertisement is logged, and only the document says whether one plays.
        Optional("Advertisements", StartAds),

        Optional("Film begun", BeginFilm, loaded: 0.2f),

        Local("Item types", MakeEconomy, loaded: 0.3f),
        Local("Balances", FollowBalances),
        Required("Document", () => WendlowUserDataManager.Init(WendlowManager.DataManager)),
        Local("Interstitials", PaceInterstitials, loaded: 0.5f),

        Required("Remote values", LoadRemoteValues),
        Optional("Update", OfferUpdate),
        Optional("Film allowed", () => { _allowVideoStart = true; }, loaded: 0.55f),
        Optional("Push permission", FirebaseManager.AuthorizePushNotifications),

        Local("Offer loop", StartOffers),
        Once("Another frame", () => Game.NextFrame(Game.RunToken), loaded: 0.6f),

        Optional("Team badges", LoadTeamBadges),
        Optional("Team", StartTeams, loaded: 0.62f),

        Once("Joined events", ConnectEvents),
        Local("Event loop", StartEvents),
        Local("Events", AddEvents),

        Optional("Reminders", StartReminders, loaded: 0.65f),
        Optional("Analytics sessions", () => SessionManager.Instance.RegisterListener(_kolvaneAnalytics), loaded: 0.7f),
        Optional("Push service", () => WendlowManager.SetPushBackend(_connection.ForPush()).Forget()),

        // The document has said by now whether a developer plays.
        Optional("Developer mode", RegisterDevMenu),

        Local("Picture caches", WendlowManager.RefreshCaches),
        Local("City table", PrepareCities),
        Required(CitiesStep, LoadCities),
        Required("Special souvenirs", AddSpecialSouvenirs),
        Required("Destinations", LoadStarDestinations),
        Local("Path", TakeUpPath),
        Local("City items", AddCityItems),
        Local("Destination points", () => EconomyInjector.AddItemConfigs(AddStarDestinationConfigs(_starDestinations))),
        Local("Quest counters", () => EconomyInjector.AddItemConfigs(assets.Quests.QuestsInjector.TriggerItemFactories), loaded: 0.8f),

        Local("Overrides", OverrideItemTypes),
        Local("Offers", AddOffers),
        Once("Corrections", CorrectAtFirstRefresh),
        Required("Milestones", AddMilestones),

        // No step may wait from here to "First refresh": once there is an economy, a timer refreshes it, too, and the first time needs the journey.
        Local("Remote limits", () => EconomyFirebase.Init(new FirebaseBridge())),
        Local("Economy", () => EconomyInjector.ResolveDependenciesAsync(Game.RunToken)),
        Local("Spare cards", () => assets.Collectibles.SpareCards.Init(assets.Collectibles.Cards)),
        Local("Quests", StartQuests),
        Local("Currencies", StartEconomyManager),
        Once("Score", CountScore, loaded: 0.9f),
        Once("Score items", FollowScore),

        Local("Films as prices", RegisterAds, loaded: 0.95f),

        Once("Journey", TakeUpJourney),
        Once("Free avatars", () => assets.Profile.AvatarPicker.GiveDefaultAvatars(EconomyInjector.Economy)),
        Once("First refresh", () => EconomyInjector.Economy.Refresh()),

        Optional("Newsletter", StartNewsletter),
        Optional("Raids", () => SessionManager.Instance.RegisterListener(new AttackRefreshController(assets.Home.Board))),
        Optional("Tracked screens", () => assets.Analytics.Tracking.Init(WendlowManager.UserDataManager, EconomyInjector.Economy)),

        Local("Shop", StockShop),

        Local("Tutorial overlay", () => Scene.Kept.Add(new OnboardingOverlay())),
        Optional("Film", () => _videoTask, loaded: 1),

        Optional("Economy tab", () => assets.Items.DevEconomyMenu.Init(EconomyInjector)),
        Optional("Remote values tab", () => assets.Remote.FirebaseOverrideDevMenu.Init(FirebaseManager.RefreshRemoteConfig)),
        Optional("Progression tab", () => assets.Cities.DevProgressionMenu.Init(WendlowManager.Progression)),
        Optional("Tutorials", StartTutorials),

        Once("Full bar", EndLoading),
        Local("Surplus cash", FollowSurplusCash),
        Optional("Loaded", () => assets.Analytics.Tracking.OnLoadingCompleted()),
        Optional("Developer button", ShowDevMenu),
        Optional("Session report", ReportSessionStart),
    ];
}
