namespace Vistrel;

/// Plays a voice's own sound when the view enters a state.
public sealed class PlayAudioStateSwitcher(Voice? source, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        if (value)
            source?.Play();
    }
}
