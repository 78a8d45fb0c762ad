namespace Vistrel;

/// Plays a sound over what the voice plays already, each time at some pitch between the two, so that many in a row do not tire.
public sealed class PlaySoundEffect2(Voice audioSource, Sound audioClip, float fromPitch = 1, float toPitch = 1) : ITriggerEffect
{
    /// Not the game's own chance, as in `AudioManager`.
    readonly Chance _chance = new(1);

    public void Trigger()
    {
        audioSource.Pitch = Calc.Mix(fromPitch, toPitch, _chance.Float());
        audioSource.PlayOver(audioClip);
    }
}
