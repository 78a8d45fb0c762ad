namespace Vistrel;

/// Plays a sound for each state that has one: an animated change is heard at its end.
public sealed class PlayAudioClipStateSwitcher(Voice? source, params IReadOnlyList<Sound?> values) : StateSwitcherFeatureT<Sound?>(values)
{
    protected override void SetState(Sound? fromValue, Sound? value)
    {
        if (source == null || value == null)
            return;
        source.Sound = value;
        source.Play();
    }
}
