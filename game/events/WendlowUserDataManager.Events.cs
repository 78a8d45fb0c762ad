namespace Wendlow;

partial class WendlowUserData
{
    public EventsUserData? ActiveEvents { get; set; }
}

/// The player in events.
partial class WendlowUserDataManager
{
    /// The service knows the event by this id.
    const long AllCitiesEventId = 13371337;

    const int CityGroupSize = 3;

    public static WendlowEventUserData MinifiedData => new(UserData);

    /// None without a team.
    public static WendlowEventTeamUserData? MinifiedTeamData => WendlowManager.TeamsManager.InTeam ? new(WendlowManager.TeamsManager.MyTeam) : null;

    public static EventsUserData? GetEventsUserData() => Data.ActiveEvents;

    public static void SetEventsUserData(EventsUserData data) => Change(it => it.ActiveEvents = data);

    /// Where she meets her neighbours on the board: those of all cities while players may raid each other, else those of her own.
    public static GameEvent GetCurrentCityGameEvent() => new()
    {
        Id = FirebaseManager.GetRemoteConfigBoolValue("pvp_attack_enabled") ? AllCitiesEventId : GetCurrentCityId(),
        GroupSize = CityGroupSize,
        Type = EventType.PVP,
    };

    /// Remembers that she has raided this player, who then leaves her board. The group keeps both.
    public static async Task KickPlayerFromCityEvent(string playerId)
    {
        var cityEvent = GetCurrentCityGameEvent();
        var data = await cityEvent.GetAdditionalEventData<CityEventAdditionalData>() ?? new();
        data.AddKickedPlayer(playerId);
        await cityEvent.SetAdditionalEventData(cityEvent.Id, data);
    }
}
