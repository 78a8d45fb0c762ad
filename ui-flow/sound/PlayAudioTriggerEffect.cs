namespace Vistrel;

/// Lets a button or a look be heard. Where there is no game around it (in most of the gallery), it is silent.
/// What is heard many times in a row may be a little higher or lower each time, by the share `spread`.
public sealed class PlayAudioTriggerEffect(string audioName, float spread = 0) : ITriggerEffect
{
    /// What a control says when it is used, unless it has a sound of its own.
    public static readonly PlayAudioTriggerEffect Click = new("Click");

    public void Trigger()
    {
        if (AudioManager.IsCreated)
            AudioManager.Instance.PlayAudioClip(audioName, pitch: AudioManager.Instance.PitchNear(spread));
    }
}
