namespace Olvix;

/// Shows what it holds only if a setting is on when it appears; with `Inverse`, only if it is off. Before the services are there it changes nothing.
/// Once hidden it does not look again by itself.
public sealed class FirebaseBoolCheck : Node2D
{
    public required string Field { get; init; }
    public bool Inverse { get; init; }

    /// The setting is a number, and only 1 is on.
    public bool Integer { get; init; }

    protected override void Appeared()
    {
        if (FirebaseManager.Initialized)
            Active = (Integer ? FirebaseManager.GetRemoteConfigIntValue(Field) == 1 : FirebaseManager.GetRemoteConfigBoolValue(Field)) != Inverse;
    }
}
