namespace Vistrel;

/// Plays a sound a little higher or lower each time, so that many in a row do not tire.
public sealed class PlaySoundEffect2(Voice audioSource, Sound audioClip, float fromPitch = 1, float toPitch = 1) : ITriggerEffect
{
    static readonly PerRun<Chance> Pitches = new(() => new(1));

    public void Trigger()
    {
        // Not the game's own chance, which decides about dice.
        audioSource.Pitch = Calc.Mix(fromPitch, toPitch, Pitches.Value.Float(0, 1));
        audioSource.PlayOver(audioClip);
    }
}
