namespace Wendlow;

/// The game's way to the player's document. What is changed through it is stored by itself.
/// As an object it keeps the pages of everything that is counted or collected.
public sealed partial class WendlowUserDataManager : UserDataManager<WendlowUserData>, ISaveData
{
    static readonly PerRun<State> Own = new(() => new());

    /// Pages that were in use before are forgotten.
    public WendlowUserDataManager() => Own.Value.Pages = NewPages();

    public static WendlowUserData? UserData => HasData ? Data : null;

    public static bool WasFirstStart
    {
        get => Data.WasFirstStart;
        set => Change(it => it.WasFirstStart = value);
    }

    static SavePages Pages => Own.Value.Pages;
    static WendlowDataManager Content => Own.Value.Content ?? WendlowManager.DataManager;
    static WendlowLocales Locale => WendlowDataManager.CurrentLocale;

    /// By the service's clock, in Unix seconds.
    static long Now => OlvixApi.AssumedBackendTime.ToUnixTimestamp();

    public static WendlowUserData? GetUserData() => UserData;

    /// From here on the pages are stored with the document, and a newcomer gets a name and a country. It may be called again after a failure.
    public static async Task Init(WendlowDataManager content)
    {
        Own.Value.Content = content;
        OnSendDataToBackend = () => Pages.CopyToDocument();
        if (!HasData)
            return;
        if (!Data.IsInitialized)
        {
            Data.IsInitialized = true;
            Data.Username = $"Trailmoor{Game.Chance.Int(1000, 10000)}";
        }
        Data.Currencies ??= [];
        if (string.IsNullOrEmpty(Data.CountryCode) && await CountryIfKnown(content) is { } country)
            SetCountry(country);
        RefreshPeriods();
        await Save();
    }

    /// Null when the service does not answer; the next start asks again.
    static async Task<CountryData?> CountryIfKnown(WendlowDataManager content)
    {
        try
        {
            return await content.GetCountry();
        }
        catch (ServiceException)
        {
            return null;
        }
    }

    /// Something has changed: it is stored in ten seconds.
    public static Task SetDirty(bool dirty = true) => SetDirtyState(dirty);

    /// Stores what has changed at once, forced or not.
    public static Task Save(bool force = true) => SaveToBackend(true);

    public void SetData<T>(T saveData, string pageName) => Pages.SetData(saveData, pageName);

    public T GetData<T>(string pageName) => Pages.GetData<T>(pageName);

    public void RemovePage(string pageName) => Pages.RemovePage(pageName);

    public void Reset() => Pages.Reset();

    internal static JObject? CurrentPages()
    {
        Pages.CopyToDocument();
        return Data.Currencies;
    }

    static SavePages NewPages() => new(() => Data, () => SetDirty().Forget());

    /// For what may be asked before the document is there: nothing happens then.
    static void ChangeIfLoaded(Action<WendlowUserData> change)
    {
        if (HasData)
            Change(change);
    }

    static TEntry EntryOf<TKey, TEntry>(Dictionary<TKey, TEntry> map, TKey key) where TKey : notnull where TEntry : class, new() =>
        map.GetValueOrDefault(key) ?? (map[key] = new());

    sealed class State
    {
        public SavePages Pages { get; set; } = NewPages();
        public WendlowDataManager? Content { get; set; }
        public Economy? Economy { get; set; }
        public QuestionDifficultyMapping? Difficulties { get; set; }
        public DocumentItems? Items { get; set; }
        public HashSet<string> ScoreItems { get; } = [];
        public ProgressionPath? Path { get; set; }
        public IReadOnlyList<SouvenirItemConfig> SpecialSouvenirs { get; set; } = [];
    }
}
