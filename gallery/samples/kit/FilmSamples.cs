/*
 * Plays a shipped film in two ways: from start to end inside its full view, or as a still of its
 * last frame in a bare player. Both set the source first, and once shown they await PrepareMedia
 * before they ask for a picture.
 */
namespace Gallery.Samples;

/// The film that greets a new player.
static class FilmSamples
{
    /// It plays once; a click skips it.
    public static Node2D Intro()
    {
        var view = new OlvixVideoPlayerProView();
        var player = view.VideoPlayer;
        player.Active = true;
        player.SetVideoSource(new MediaReference(new("films/intro.json", MediaPathType.Shipped)));
        return new OnShown(() => Play().Forget()) { Children = [view] };

        async Task Play()
        {
            await player.PrepareMedia();
            // When the film ends the player hides itself; Forget lets the callback return without
            // waiting for that.
            player.Play(onEnded: () => player.Hide().Forget());
        }
    }

    public static Node2D LastPicture()
    {
        var player = new OlvixVideoPlayerPro { FadeDuration = 0.2f };
        player.SetVideoSource(new MediaReference(new("films/intro.json", MediaPathType.Shipped)));
        return new OnShown(() => Show().Forget()) { Children = [player] };

        async Task Show()
        {
            await player.PrepareMedia();
            player.PlayLastFrame();
        }
    }
}
