namespace Wendlow;

/// What a provider tells of the advertisements of one format.
public sealed class AdCallbacks
{
    public Action? Loaded { get; set; }
    public Action<AdErrorInfo>? LoadFailed { get; set; }
    public Action? Displayed { get; set; }
    public Action<AdErrorInfo>? DisplayFailed { get; set; }
    public Action? Hidden { get; set; }

    /// It may come a little after `Hidden`.
    public Action<AdInfo>? RewardReceived { get; set; }

    /// With the unit's identifier.
    public Action<string, AdInfo?>? RevenuePaid { get; set; }
}
