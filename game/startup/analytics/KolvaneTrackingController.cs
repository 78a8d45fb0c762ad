/*
 * Holds the common path of the statistics: `Send` turns values into text and `LogEvent` passes
 * them to `KolvaneAnalytics`. The constructor already listens for currency changes,
 * `Init(KolvaneAnalytics)` supplies the receiver, and `Init(ISaveData, Economy)` adds the balances
 * and attaches the screens, whose properties must be set by then. Until each has run, the data
 * that depends on it is left out without an error. Onboarding phases and the daily memory report
 * are marked in the device preferences, so they outlast a run.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Wendlow;

/// Turns what happens in the game into events for the statistics, each with a note of how the player stands.
public sealed partial class KolvaneTrackingController
{
    /// <summary>
    /// `Listen` fills this only while it is empty, but `Init(KolvaneAnalytics)` takes the place in
    /// any case.
    /// </summary>
    static readonly PerRun<KolvaneTrackingController?> One = new(() => null);

    /// <summary>
    /// Null until the second `Init`; `Statistics` then yields no balances.
    /// </summary>
    Economy? _economy;
    FPSDisplay? _fpsDisplay;

    public KolvaneTrackingController() => Listen();

    public static KolvaneTrackingController? Instance => One.Value;

    public HomeViewController? HomeViewController { get; set; }
    public BoardViewController? BoardViewController { get; set; }
    public QuestionViewController? QuestionViewController { get; set; }
    public HelpCityTabViewController? HelpCityViewController { get; set; }
    public WorldMapViewController? WorldMapViewController { get; set; }
    public ChooseDestinationViewController? ChooseDestinationViewController { get; set; }
    public ExperienceLevelUpViewController? LevelUpViewController { get; set; }

    public IItemFactory? DiceConfig { get; set; }
    public IItemFactory? CashConfig { get; set; }
    public TieredCurrencyItemConfig? LevelConfig { get; set; }

    /// Without one only `TellProviders` sends anything.
    public KolvaneAnalytics? KolvaneAnalytics { get; private set; }

    public ISaveData? SaveData { get; private set; }

    public static bool DidSendOnboardingPhase(OnboardingPhaseSteps phase) => Preferences.Device.Int(KeyOf(phase)) > 0;

    public static void SetOnboardingPhase(OnboardingPhaseSteps phase) => Preferences.Device.Set(KeyOf(phase), 1);

    public void Init(KolvaneAnalytics? kolvaneAnalytics)
    {
        One.Value = this;
        KolvaneAnalytics = kolvaneAnalytics;
        // Hands over the method, not a finished map, so the values are those of the moment it is
        // called.
        kolvaneAnalytics?.SetGameDefaultParametersDelegate(GetDefaultEventParameters);
        // Removing the handler first keeps a repeated `Init` from registering it twice, which
        // would collect memory twice for one warning.
        App.LowMemory -= OnLowMemory;
        App.LowMemory += OnLowMemory;
    }

    /// From now on events carry the balances, and the screens report.
    public void Init(ISaveData saveData, Economy economy)
    {
        SaveData = saveData;
        _economy = economy;
        // The tracker knows one listener, and another may have taken the place since.
        Listen();
        HomeViewController?.TrackingListener = this;
        BoardViewController?.TrackingListener = this;
        QuestionViewController?.TrackingListener = this;
        HelpCityViewController?.TrackingListener = this;
        WorldMapViewController?.TrackingListener = this;
        ChooseDestinationViewController?.TrackingListener = this;
        LevelUpViewController?.TrackingListener = this;
        _fpsDisplay = Scene.First<FPSDisplay>();
    }

    public void OnLoadingCompleted() => LogOnboardingPhase(OnboardingPhaseSteps.PassLoading);

    /// Each phase is sent once from a machine.
    public void LogOnboardingPhase(OnboardingPhaseSteps phase)
    {
        if (DidSendOnboardingPhase(phase))
            return;
        Send("Onboarding_Phase", [], ("Phase_Name", phase), ("Phase_Order", (int)phase));
        // Marked only after sending, so an exception in `Send` leaves the phase open for another
        // try.
        SetOnboardingPhase(phase);
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, string?>? parameters = null) => KolvaneAnalytics?.LogEvent(eventName, parameters);

    public Dictionary<string, string?> GetDefaultEventParameters() => WithStatistics([]);

    /// Replaces nothing: at a key that the map has already, the rest is left out.
    public void AddBoardGameplayStatistics(IDictionary<string, string?>? parameters)
    {
        if (parameters == null)
            return;
        Guard.Call(() =>
        {
            // `Add` throws at a key that is already there and so ends the loop. With "Level" in
            // the map beforehand, the currencies and "Experience" still go in, but "Level",
            // "BoardId" and "FPS" do not. The order of the yields in `Statistics` therefore
            // matters.
            foreach (var (key, value) in Statistics())
                parameters.Add(key, Text(value));
        });
    }

    static string KeyOf(OnboardingPhaseSteps phase) => $"OnboardingPhase_{phase}";

    /// <summary>
    /// The invariant culture keeps numbers alike on all machines: 1.5 never becomes "1,5". Enum
    /// values turn into their names.
    /// </summary>
    static string? Text(object? value) => value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);

    void Listen()
    {
        One.Value ??= this;
        CurrencyTracker.Init(this);
    }

    /// <summary>
    /// Yields only what can be read at this moment; a missing source costs its own keys and no
    /// others.
    /// </summary>
    IEnumerable<(string Key, object Value)> Statistics()
    {
        yield return ("Level_Type", "Progress");
        if (_economy?.GetItem(DiceConfig) is { } dice)
            yield return ("Currency_1", dice.Amount);
        if (_economy?.GetItem(CashConfig) is { } cash)
            yield return ("Currency_2", cash.Amount);
        if (LevelConfig != null && _economy?.GetItem(LevelConfig) is { } experience)
        {
            yield return ("Experience", experience.Amount);
            yield return ("Level", LevelConfig.CurrentTierIndex(experience.Amount));
        }
        // `Data` is touched only after `HasData`. The pattern takes the last board of the list and
        // does not match an empty or missing one.
        if (WendlowUserDataManager.HasData && WendlowUserDataManager.Data.CurrentJourney?.CompletedBoards is [.., var newest])
            yield return ("BoardId", newest.BoardId);
        // A frame time of zero would make the division meaningless. The result is cut, not
        // rounded: 0.016 seconds give 62.
        if (_fpsDisplay is { DeltaTime: > 0 })
            yield return ("FPS", (int)(1 / _fpsDisplay.DeltaTime));
    }

    Dictionary<string, string?> WithStatistics(Dictionary<string, string?> parameters)
    {
        AddBoardGameplayStatistics(parameters);
        return parameters;
    }

    /// <summary>
    /// Writes into the map it is given. Unlike the statistics, an event's own value replaces one
    /// already stored under the same key.
    /// </summary>
    void Send(string eventName, Dictionary<string, string?> parameters, params ReadOnlySpan<(string Key, object? Value)> own)
    {
        foreach (var (key, value) in own)
            parameters[key] = Text(value);
        LogEvent(eventName, parameters);
    }

    /// Frees memory every time, but tells the statistics only once a day.
    void OnLowMemory()
    {
        var today = DeviceClock.Local;
        // The key holds the local date, so a new day brings a new key and one more report.
        var key = $"LowMemory_{today.Year}-{today.Month}-{today.Day}";
        if (Preferences.Device.Int(key) == 0)
        {
            // Marked before sending, so a failing report is not repeated that day.
            Preferences.Device.Set(key, 1);
            // Shifting by 20 bits turns bytes into mebibytes: 8589934592 becomes 8192.
            Send("low_memory", [], ("device_model", RuntimeInformation.OSDescription), ("device_type", "Desktop"), ("device_name", Environment.MachineName),
                ("device_memory", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20));
        }
        GC.Collect();
    }
}
