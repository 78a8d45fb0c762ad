namespace Vistrel;

/// Plays a sound over what the voice plays already, each time at some pitch between the two, so that many in a row do not tire.
public sealed class PlaySoundEffect2(Voice audioSource, Sound audioClip, float fromPitch = 1, float toPitch = 1) : ITriggerEffect
{
    public void Trigger()
    {
        audioSource.Pitch = Calc.Mix(fromPitch, toPitch, Game.Chance.Float());
        audioSource.PlayOver(audioClip);
    }
}
