/*
 * Turns a player's record into a row of the standings, and works out from it whether her pass
 * still runs. A null record leaves the row empty.
 */
namespace Wendlow;

/// A player in the standings of an event.
public class WendlowEventUserData() : GameEventPlayer, IIdentifiableItem, ITypedObject
{
    public WendlowEventUserData(WendlowUserData? fullUser) : this()
    {
        if (fullUser == null)
            return;
        PlayerId = fullUser.PlayerId;
        Username = fullUser.Username;
        ProfileData = fullUser.UserProfileData;
        CountryCode = fullUser.CountryCode;
        PurchasedPassExpiresAt = fullUser.PurchasedPassExpiresAt;
    }

    public string? Username { get; set; }
    public long PurchasedPassExpiresAt { get; set; }
    public ProfileData? ProfileData { get; set; }
    public string? CountryCode { get; set; }

    /// <summary>
    /// Worked out at each reading, so a pass can lapse while the row is on show. One that expires
    /// at this very moment no longer counts.
    /// </summary>
    [JsonIgnore] public bool HasPass => PurchasedPassExpiresAt > OlvixApi.AssumedBackendTime.ToUnixTimestamp();

    /// Not by the name: two players may bear the same.
    [JsonIgnore] public int ID => PlayerId?.GetHashCode() ?? 0;

    [JsonIgnore] public string TypeName => "Opponent";

    /// <summary>
    /// Does nothing, since `ID` follows from `PlayerId`.
    /// </summary>
    public void SetID(int id) { }
}
