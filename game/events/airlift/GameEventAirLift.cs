namespace Wendlow;

/// A balloon flight of her own: points are metres, and at the end she gets all that she has flown past.
public sealed class GameEventAirLift : SoloGameEventContent
{
    public override string ClaimDataPrefsKey => "AirLiftEventToClaim";
}
