namespace Olvix;

/// Lets a button be felt.
public sealed class HapticsTriggerEffect(HapticType haptic) : ITriggerEffect
{
    public void Trigger() => HapticFeedback.Impact(haptic);
}
