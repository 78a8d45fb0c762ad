namespace Vistrel;

/// Plays a voice's own sound once the view has come into a state: an animated change is heard at its end.
public sealed class PlayAudioStateSwitcher(Voice? source, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        if (value)
            source?.Play();
    }
}
