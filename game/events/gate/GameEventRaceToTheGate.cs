namespace Wendlow;

/// A few days in which a group of travellers collects points. When the gate closes, the first places win.
public sealed class GameEventRaceToTheGate : PVPGameEventContent
{
    public const string GroupSizeFirebaseKey = "race_to_the_gate_group_size";
    public const string PlacementRewardsKey = "race_to_the_gate_rewards";

    const int UsualGroupSize = 30;

    /// Sent when she joins. The service makes the groups as large as its own copy of the setting says.
    public override int GroupSize => FirebaseManager.GetRemoteConfigIntValue(GroupSizeFirebaseKey) is > 0 and var size ? size : UsualGroupSize;

    public override string ClaimDataPrefsKey => "RaceToTheGateEventToClaim";

    /// What she wins depends on her place.
    public override List<BundleItem>? GetEventRewards() => null;

    /// Only adds a line to the log.
    public override void Deactivate(long timestamp)
    {
        Log.Info("DEACTIVATE");
        base.Deactivate(timestamp);
    }
}
