namespace Olvix;

/// One of two steps, chosen by a setting when its turn comes.
public sealed class FirebaseSwitchableSequenceStep : ISequenceStep
{
    public required string FirebaseRemoteConfigField { get; init; }

    /// While the setting is off.
    public ISequenceStep? DefaultStep { get; init; }

    public ISequenceStep? AlternateStep { get; init; }

    public Task Run(CancellationToken token) =>
        (FirebaseManager.GetRemoteConfigBoolValue(FirebaseRemoteConfigField) ? AlternateStep : DefaultStep)?.Run(token) ?? Task.CompletedTask;
}
