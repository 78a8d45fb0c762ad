namespace Vistrel;

/// Lets a button or a look be heard.
public sealed class PlayAudioTriggerEffect(string audioName) : ITriggerEffect
{
    public void Trigger() => AudioManager.Instance.PlayAudioClip(audioName);
}
