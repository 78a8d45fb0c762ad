namespace Vistrel;

/// Lets a button or a look be heard. Where there is no game around it (in the gallery), it is silent.
public sealed class PlayAudioTriggerEffect(string audioName) : ITriggerEffect
{
    /// What every control says when it is used.
    public static readonly PlayAudioTriggerEffect Click = new("Click");

    public void Trigger()
    {
        if (AudioManager.IsCreated)
            AudioManager.Instance.PlayAudioClip(audioName);
    }
}
