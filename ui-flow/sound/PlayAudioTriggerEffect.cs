namespace Vistrel;

/// Lets a button or a look be heard; silent without a game around it, as in most of the gallery. `spread` is the share by which the pitch varies.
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
