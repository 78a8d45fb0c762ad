/*
 * Starts attribution, analytics, tracking and remote values, each on addresses or clients taken
 * from _connection. Analytics is begun early and its task kept in _analyticsStart, which a later
 * step awaits before tracking begins. LoadRemoteValues also needs _content and hands what it
 * learns back to the analytics and the player's document. ReportSessionStart comes last, since it
 * reads balances and city progress.
 */
using System.Globalization;
using System.Text;

namespace Wendlow;

/// Attribution, statistics, remote values and messages. No outside service has a part in any of them.
partial class GameEntryPointInjector
{
    readonly KolvaneAnalytics _kolvaneAnalytics = new();
    /// <summary>
    /// Completed from the outset, so the step that awaits it passes even if BeginAnalytics never
    /// got as far as setting it.
    /// </summary>
    Task _analyticsStart = Task.CompletedTask;

    static void OnMessageReceived(object? sender, PushMessage message) => Log.Info($"OnMessageReceived : {Encoding.UTF8.GetString(message.RawData)}");

    Task StartAttribution()
    {
        var attribution = new OlvixSingular(() => new LocalAttribution(_connection.ForProviders()));
        // Registered before tracking is requested, so the listener is in place while that request
        // is still running.
        SessionManager.Instance.RegisterListener(attribution);
        return attribution.RequestTracking(Game.RunToken);
    }

    /// The start goes on while the service answers.
    void BeginAnalytics()
    {
        // Set before Init is called below, so that the first request can already use this address.
        KolvaneWww.ApiUrl = _connection.AnalyticsAddress;
        // The statistics hear of the session only later, but the events of the start belong to it too.
        _kolvaneAnalytics.SetSessionId(SessionManager.Instance.SessionId);
        _analyticsStart = _kolvaneAnalytics.Init(Terms.Language, _connection.AnalyticsToken, _connection.AnalyticsSecret, Game.RunToken);
    }

    void BeginTracking()
    {
        assets.Analytics.Tracking.Init(_kolvaneAnalytics);
        assets.Analytics.Tracking.LogOnboardingPhase(OnboardingPhaseSteps.BeginLoading);
    }

    void ReportSessionStart()
    {
        // Kept as an array because it is summed twice, and progress would otherwise be worked out
        // twice. The report divides the sums and does not average the cities: 3 of 10 and 7 of 30
        // count as 10 over 40.
        var cities = WendlowManager.Cities.Select(city => city.GetProgress(EconomyInjector.Economy)).ToArray();
        _kolvaneAnalytics.LogEvent("session_start_info", new Dictionary<string, string?>
        {
            ["Currency_1"] = $"{EconomyInjector.Economy.AmountOf(assets.Items.Dice)}",
            ["Currency_2"] = $"{EconomyManager.Instance.MainCurrencyAmount}",
            ["Progress_1"] = $"{EconomyManager.Instance.ProgressionCurrencyAmount}",
            ["Progress_2"] = (cities.Sum(city => city.Done) / cities.Sum(city => city.Total)).ToString(CultureInfo.InvariantCulture),
        });
    }

    Task LoadRemoteValues()
    {
        // The services must be in place before Init is called on the next line. They use the
        // content client, so ConnectContent has to have run.
        FirebaseManager.Services = new LocalMobileServices(_content, _connection.ForProviders());
        // A push token goes to the player's document, so this runs behind the step that loads it.
        // There are no topics to give, hence the null.
        return FirebaseManager.Init(_content, WendlowUserDataManager.AddFirebaseToken, getFirebasePushTopics: null, OnMessageReceived, data =>
        {
            _kolvaneAnalytics.LogABTest(data);
            return Task.CompletedTask;
        });
    }
}
