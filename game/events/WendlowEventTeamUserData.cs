/*
 * Turns a team's record into a row of the standings by copying its id, name, badge and country.
 * Without a record the row stays empty.
 */
namespace Wendlow;

/// A team in the standings of an event.
public class WendlowEventTeamUserData() : GameEventTeam, IIdentifiableItem, ITypedObject
{
    public WendlowEventTeamUserData(WendlowTeamData? fullTeam) : this()
    {
        if (fullTeam == null)
            return;
        PlayerId = fullTeam.Id;
        Name = fullTeam.Name;
        Avatar = fullTeam.Avatar;
        CountryCode = fullTeam.CreatorCountryCode;
    }

    public string? Name { get; set; }

    /// Which badge it has.
    public int Avatar { get; set; }

    public string? CountryCode { get; set; }

    /// <summary>
    /// Follows from `PlayerId`, or is 0 without one, which is why `SetID` has nothing to store.
    /// </summary>
    [JsonIgnore] public int ID => PlayerId?.GetHashCode() ?? 0;
    [JsonIgnore] public string TypeName => "TeamOpponent";

    public void SetID(int id) { }
}
