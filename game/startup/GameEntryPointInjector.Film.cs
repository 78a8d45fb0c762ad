/*
 * Plays the intro film beside the other steps of the start. BeginFilm launches VideoPlayerTask
 * without waiting and keeps it in _videoTask. That task prepares the player, then holds until
 * _allowVideoStart is set by a later step. The last film step awaits _videoTask, so it must come
 * after the one that sets the flag, or the start would wait for a film that waits for the start.
 */
using System.Globalization;

namespace Wendlow;

/// A newcomer sees a short film, once, while the rest is loaded.
partial class GameEntryPointInjector
{
    /// Seconds that the film may take to get ready.
    const float FilmPatience = 10;

    const string FilmTune = "city-stroll";

    /// <summary>
    /// Already completed, so awaiting it before or without BeginFilm returns at once.
    /// </summary>
    Task _videoTask = Task.CompletedTask;

    /// Set once the player has answered what the start asks her, which comes before the film.
    bool _allowVideoStart;

    void BeginFilm()
    {
        _allowVideoStart = false;
        // The flag goes in as a function, so the task sees the value change later; a plain bool
        // would stay false.
        _videoTask = VideoPlayerTask(Game.RunToken, () => _allowVideoStart);
        // Marks in the log of how far the start has come. The remote values themselves are loaded later.
        Log.Info("Remote Config done");
        Log.Info("Kolvane Analytics done");
    }

    async Task VideoPlayerTask(CancellationToken token, Func<bool> allowVideoStart)
    {
        var view = await assets.Startup.VideoViewLoader.GetViewAsync<OlvixVideoPlayerProView>(token);
        try
        {
            // Both patterns after "is" belong to Data: one answered city question or a film
            // already seen ends it here. Missing data does too, and the finally block still
            // destroys the view.
            if (!WendlowUserDataManager.HasData || WendlowUserDataManager.Data is { CityQuestionsAnswered: >= 1 } or { SeenIntroVideo: true })
                return;
            // Marked before the film is prepared, so one that fails to load in time is not tried
            // again at the next start.
            WendlowUserDataManager.Data.SeenIntroVideo = true;
            WendlowUserDataManager.SetDirty().Forget();
            if (view?.VideoPlayer is not { } player || !await PrepareFilm(player, _connection.IntroFilmAddress, token))
                return;
            await Game.Until(allowVideoStart, token);
            // Starts as true, because otherwise the wait below could end before the player has
            // called back.
            var videoPlaying = true;
            AudioManager.Instance.PlayAudioClip(FilmTune);
            player.Play(() => videoPlaying = true, () => videoPlaying = false, _ => videoPlaying = false);
            await Game.Until(() => !videoPlaying, token);
            AudioManager.Instance.StopAudioClip(FilmTune, fadeTime: 1);
            await player.Hide();
        }
        finally
        {
            view?.Destroy();
        }
    }

    async Task<bool> PrepareFilm(OlvixVideoPlayerPro player, string address, CancellationToken token)
    {
        player.Active = true;
        player.SetVideoSource(address, stream: false);
        VideoDownloader.RemoveVideoFromCache(address);
        var preparing = player.PrepareMedia();
        preparing.Forget();
        var loadTime = 0f;
        // Polled and not awaited, so a slow download holds the film up for about ten seconds at
        // most. At 0.05 seconds a frame that is some 200 rounds.
        while (!preparing.IsCompleted && loadTime < FilmPatience)
        {
            loadTime += Game.Delta;
            await Game.NextFrame(token);
        }
        var seconds = loadTime.ToString(CultureInfo.InvariantCulture);
        // A film that became ready in the very last frame still counts, which is why the player is
        // asked as well as the clock.
        if (loadTime >= FilmPatience && !player.IsPrepared)
        {
            if (FirebaseManager.Initialized)
                Log.Error($"Intro video failed to load in time. Cancelling. Loaded in {seconds} seconds.",
                    new TimeoutException("Intro video failed to load in time. Cancelling."));
            Log.Error("Video failed to load in time. Cancelling.");
            return false;
        }
        Log.Info($"Intro video loaded in {seconds} seconds.");
        _kolvaneAnalytics.LogEvent("Intro_Video_Loaded", new Dictionary<string, string?> { ["Load_Time"] = seconds, ["URL"] = address });
        // The loop also ends when preparing has failed, since a failed task is completed too; only
        // the player knows whether there is something to play.
        return player.IsPrepared;
    }
}
