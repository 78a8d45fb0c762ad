using static Wendlow.StartStep;

namespace Wendlow;

/// The order of the start, a line a step. A feature adds its lines under its own heading.
partial class GameEntryPointInjector
{
    internal const string CitiesStep = "Cities";

    internal IReadOnlyList<StartStep> Steps =>
    [
        // What ships with the game
        Local("Content", ReadContent),
        Local("Catalogues", assets.MakeAll),
        Once("First second", () => _firstSecond),
        Once("Deleted account", ConfirmDeletion),
        Once("Bar", BeginLoading, loaded: 0.01f),

        // Developer menu
        Optional("Console", () => assets.Developer.DevConsoleMenu.Init(), loaded: 0.03f),
        Optional("Developer menu", StartDevMenu, loaded: 0.05f),

        // Consent and session
        Optional("Session", () => SessionManager.Instance.Init()),

        // Sound, tooltips, haptics
        Local("Sound", () => AudioManager.Instance.Init(AudioConfigList.Shipped()), loaded: 0.1f),
        Local("Tooltips", () => ToolTipManager.Instance.Init(assets.Startup.ToolTipManagerData)),
        Optional("Haptics", () => SessionManager.Instance.RegisterListener(new HapticFeedback())),
        Local("Celebration", () => Scene.Kept.Add(new CompletedExplosions())),

        // The service: attribution, analytics and content
        Required("Service", async () => _connection = (await Game.Outside(connect())).Adopt(), loaded: 0.2f),
        Optional("Attribution", StartAttribution),
        Optional("Analytics begun", BeginAnalytics),
        Required("Content client", ConnectContent),
        Optional("Analytics", () => _analyticsStart),

        // Advertisements

        // The player and her accounts
        Required("Player", ConnectPlayer),
        Local("Pages", OpenDocument),

        // The film
        Optional("Film begun", BeginFilm, loaded: 0.2f),

        // The economy's types and the document
        Local("Item types", MakeEconomy, loaded: 0.3f),
        Local("Balances", FollowBalances),
        Required("Document", () => WendlowUserDataManager.Init(WendlowManager.DataManager), loaded: 0.5f),

        // Remote values and updates
        Required("Remote values", LoadRemoteValues),
        Optional("Update", OfferUpdate),
        Optional("Film allowed", () => { _allowVideoStart = true; }, loaded: 0.55f),
        Optional("Push permission", FirebaseManager.AuthorizePushNotifications),

        // Offers

        // Teams

        // Events

        // Reminders and push
        Optional("Analytics sessions", () => SessionManager.Instance.RegisterListener(_kolvaneAnalytics), loaded: 0.7f),

        // The document has said by now whether a developer plays
        Optional("Developer mode", () => assets.Developer.DevMenu.UpdateAvailable()),

        // Cities, souvenirs, destinations and the path through them
        Local("City table", PrepareCities),
        Required(CitiesStep, LoadCities),
        Optional("Destinations", AddStarDestinations),
        Local("Path", TakeUpPath),
        Local("City items", AddCityItems, loaded: 0.8f),
        Local("Quest counters", () => Injector.AddItemConfigs(assets.Quests.QuestsInjector.TriggerItemFactories)),

        // Overrides and milestones
        Local("Overrides", OverrideItemTypes),
        Optional("Milestones", AddMilestones),

        // The economy, quests and the score
        Local("Remote limits", () => EconomyFirebase.Init(new FirebaseBridge())),
        Local("Economy", StartEconomy, loaded: 0.9f),
        Local("Spare cards", () => assets.Collectibles.SpareCards.Init(assets.Collectibles.Cards)),
        Local("Quests", () => assets.Quests.QuestsInjector.Init(WendlowManager.UserDataManager, Injector.Economy, staticItems: [])),
        Once("Score", CountScore),
        Once("Score items", FollowScore),

        // Bridges and registrations

        // The journey
        Once("Journey", TakeUpJourney, loaded: 0.95f),
        Once("Free avatars", () => assets.Cosmetics.GiveFreeAvatars(Injector.Economy)),

        // Newsletter, raids, tracking

        // The shop

        // The home screen
        Local("Tutorial overlay", () => Scene.Kept.Add(new OnboardingOverlay())),
        Once("Board", LoadFirstBoard),
        Optional("Film", () => _videoTask, loaded: 1),

        // Developer tabs and tutorials
        Optional("Economy tab", () => assets.Items.DevEconomyMenu.Init(Injector)),
        Optional("Remote values tab", () => assets.Remote.FirebaseOverrideDevMenu.Init(FirebaseManager.RefreshRemoteConfig)),
        Optional("Progression tab", () => assets.Cities.DevProgressionMenu.Init(WendlowManager.Progression)),
        Optional("Tutorials", StartTutorials),
        Once("Full bar", EndLoading),
        Optional("Developer button", ShowDevMenu),

        // What needs the prices of the first board
        Local("Spare cash", FollowSpareCash),
    ];
}
