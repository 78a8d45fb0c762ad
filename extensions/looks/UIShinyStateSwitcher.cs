namespace Olvix;

/// Starts or stops a shine, each time from its beginning.
public sealed class UIShinyStateSwitcher(ShineEffect target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        if (value)
            target.Play();
        else
            target.Stop();
    }
}
