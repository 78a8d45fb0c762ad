namespace Vistrel;

/// Lets a button or a look be heard. Where there is no game around it (in the gallery), it is silent.
/// What is heard many times in a row may be a little higher or lower each time, by the share `spread`.
public sealed class PlayAudioTriggerEffect(string audioName, float spread = 0) : ITriggerEffect
{
    /// What every control says when it is used.
    public static readonly PlayAudioTriggerEffect Click = new("Click");

    public void Trigger()
    {
        if (AudioManager.IsCreated)
            AudioManager.Instance.PlayAudioClip(audioName, pitch: AudioManager.Instance.PitchNear(spread));
    }
}
