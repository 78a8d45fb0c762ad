namespace Wendlow;

/// The game's way to the player's document. What is changed through it is stored by itself.
public sealed partial class WendlowUserDataManager : UserDataManager<WendlowUserData>
{
    static readonly PerRun<SavePages> OwnPages = new(() => new(() => Data, () => SetDirty()));

    WendlowUserDataManager()
    {
    }

    /// Where everything that is counted or collected is kept.
    public static ISaveData Pages => OwnPages.Value;

    /// True until the traveller has been welcomed, even if she has left meanwhile.
    public static bool WasFirstStart
    {
        get => Data.WasFirstStart;
        set => Change(it => it.WasFirstStart = value);
    }

    static WendlowDataManager Content => WendlowManager.DataManager;

    public static string Username
    {
        get => Data.Username ?? "";
        set => Change(it => it.Username = value);
    }

    /// Gives somebody who has just arrived a name and a country.
    public static async Task Init(WendlowDataManager content)
    {
        OnSendDataToBackend = OwnPages.Value.CopyToDocument;
        if (!Data.IsInitialized)
        {
            Data.IsInitialized = true;
            Data.WasFirstStart = true;
            Data.Username = $"Trailmoor{Game.Chance.Int(1000, 10000)}";
        }
        if (string.IsNullOrEmpty(Data.CountryCode) && await content.GetCountry() is { } country)
            SetCountry(country);
        RefreshPeriods();
        await SaveToBackend(true);
    }

    /// Something has changed: it is stored in ten seconds.
    public static void SetDirty(bool dirty = true) => SetDirtyState(dirty).Forget();
}
