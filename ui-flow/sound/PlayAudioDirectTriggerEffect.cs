namespace Vistrel;

/// Plays a clip on a view's own voice, over what that plays already.
public sealed class PlayAudioDirectTriggerEffect(Voice? source, Sound? clip) : ITriggerEffect
{
    public void Trigger() => source?.PlayOver(clip);
}
