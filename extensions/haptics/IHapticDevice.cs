namespace Olvix;

public enum HapticType
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    SuperLightImpact,
    None,
}

/// Something in the player's hand that can pulse.
public interface IHapticDevice
{
    void Prepare();

    void Play(HapticType type);

    void Release();
}
