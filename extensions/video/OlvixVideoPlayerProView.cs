namespace Olvix;

/// Carries a film's player over the splash. Nothing shows until the player is switched on and plays.
public sealed class OlvixVideoPlayerProView : View
{
    public OlvixVideoPlayerProView()
    {
        Layer = Layers.Film;
        Children = [VideoPlayer];
    }

    public OlvixVideoPlayerPro VideoPlayer { get; } = new() { Active = false, AllowSkip = true, TransparentRendererBeforePlay = true, FadeDuration = 0.35f };
}
