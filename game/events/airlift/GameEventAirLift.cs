namespace Wendlow;

/// A balloon flight of her own: points are metres, and at the end she gets all that she has flown past.
public sealed class GameEventAirLift : SoloGameEventContent
{
    public override string ClaimDataPrefsKey => "AirLiftEventToClaim";

    /// The claim is kept in her document, and is saved with the rewards.
    public override void Collect()
    {
        var queued = Queued;
        Preferences.Player.Set(ClaimDataPrefsKey, "");
        if (queued is { } start && GetGameEvent(start) is { } ended && ended.IsJoined())
            ended.ClaimEvent().Forget();
    }
}
