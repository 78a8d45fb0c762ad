namespace Wendlow;

partial class WendlowUserDataManager
{
    public const int SouvenirSlots = 5;

    public static string UserName
    {
        get => Data.Username ?? "";
        set => Change(it => it.Username = value);
    }

    public static ProfileData UserProfileData
    {
        get => Data.UserProfileData;
        set => Change(it => it.UserProfileData = value);
    }

    /// She has changed her country, which she may do once.
    public static bool CountryCodeSet
    {
        get => Data.CountryCodeSet;
        set => Change(it => it.CountryCodeSet = value);
    }

    /// Without a highest level in the settings it may rise for ever.
    public static int TrailmoorLeagueLevel
    {
        get => Data.TrailmoorLeagueLevel;
        set
        {
            var highest = FirebaseManager.GetRemoteConfigIntValue("max_trailmoor_league_level");
            Change(it => it.TrailmoorLeagueLevel = Math.Clamp(value, 0, highest < 0 ? int.MaxValue : highest));
        }
    }

    public static int TrailmoorLeagueSeasons
    {
        get => Data.TrailmoorLeagueSeasons;
        set => Change(it => it.TrailmoorLeagueSeasons = Math.Max(0, value));
    }

    /// It never falls.
    public static int TrailmoorLeagueBestScore
    {
        get => Data.TrailmoorLeagueBestScore;
        set => Change(it => it.TrailmoorLeagueBestScore = Math.Max(it.TrailmoorLeagueBestScore, value));
    }

    public static WendlowToplistUserData ToplistData =>
        new(Data) { PlayerId = PlayerID, Teams = WendlowManager.TeamsManager is { InTeam: true, MyTeam: { } team } ? [team] : null };

    public static string GetAvatarString() => (UserData?.UserProfileData ?? new()).AvatarString;

    /// The outlying islands of the United States have no flag of their own.
    public static string? GetUserCountryCode() => Data.CountryCode == "UM" ? "US" : Data.CountryCode;

    /// How many friends have followed her invitation since she last asked.
    public static Task<int> GetInvitedPlayers(Action<int> count) => Content.GetNewInvitedPlayerCount(count);

    /// The souvenir takes the first free place, if there is one.
    public static void EquipSouvenir(string souvenir) => ChangeSlots(slots =>
    {
        if (slots.FindIndex(string.IsNullOrEmpty) is >= 0 and var free)
            slots[free] = souvenir;
    });

    public static void UnequipSouvenir(string souvenir) => ChangeSlots(slots =>
    {
        var place = slots.FindIndex(slot => !string.IsNullOrEmpty(slot) && SameSouvenir(slot, souvenir));
        if (place < 0)
            return;
        slots[place] = "";
        if (IsSouvenirFavourite(souvenir))
            SetFavouriteSouvenir("");
    });

    public static int SouvenirsEquipped() => UserProfileData.EquippedSouvenirs?.Count(slot => !string.IsNullOrEmpty(slot)) ?? 0;

    public static bool IsSouvenirEquipped(string souvenir) => UserProfileData.EquippedSouvenirs?.Any(slot => SameSouvenir(slot, souvenir)) == true;

    public static void SetFavouriteSouvenir(string souvenir) => Change(it => it.UserProfileData.FavouriteSouvenir = souvenir);

    public static bool IsSouvenirFavourite(string souvenir) =>
        UserProfileData.FavouriteSouvenir is { Length: > 0 } favourite && SameSouvenir(favourite, souvenir);

    /// Without a favourite it is what stands in the first place; an empty text for none.
    public static string FavouriteSouvenir() =>
        UserProfileData.FavouriteSouvenir is { Length: > 0 } favourite ? favourite : UserProfileData.EquippedSouvenirs?.FirstOrDefault() ?? "";

    static bool SameSouvenir(string? one, string other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);

    static void ChangeSlots(Action<List<string>> change) => Change(it =>
    {
        var slots = it.UserProfileData.EquippedSouvenirs ??= [];
        while (slots.Count < SouvenirSlots)
            slots.Add("");
        change(slots);
    });
}
