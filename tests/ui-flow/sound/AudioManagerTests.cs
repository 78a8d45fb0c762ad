/*
 * Plays, pauses, fades and stops silent sounds through AudioManager and looks at its players,
 * voices and mixer levels as the loop's clock moves on. Start registers two sounds by name:
 * "Click", with one clip, and "Show", with two. It runs before each test, and again after a
 * restart, because a new manager knows neither sounds nor stored volumes until Init. Wait moves
 * the time, so the numbers in a test add up from its first play.
 */
namespace Tests.UiFlow;

public sealed class AudioManagerTests : IDisposable
{
    readonly GameLoop _loop = new();
    /// <summary>
    /// The waits in the tests count on this clip lasting one second.
    /// </summary>
    readonly Sound _second = VoiceTests.Silence("second", 1);

    public AudioManagerTests() => Start();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Looked up on each use, so that after a restart the tests reach the new manager and not the
    /// old one.
    /// </summary>
    static AudioManager Audio => AudioManager.Instance;

    void Start() => Audio.Init(new([
        new("Click", new AudioSourceConfig(() => _second)),
        new("Show", new MultiAudioSourceConfig(new(() => _second), new(() => _second) { Delay = 2 })),
    ]));

    [Fact]
    public void A_sound_played_twice_is_stopped_one_by_one()
    {
        Audio.PlayAudioClip("click");
        Wait(0.5f);
        Audio.PlayAudioClip("CLICK");
        // Playing takes the name in any case, but this question does not: a sound is running and
        // "click" is still not found.
        Assert.False(Audio.AudioIsPlaying("click"));
        Audio.StopAudioClip("Click");
        Assert.True(Audio.AudioIsPlaying("Click"));
        Wait(0.8f);
        // The plays began at 0 and 0.5, and now it is 1.3. The first would have ended at 1, so the
        // stop took the older one and the newer runs until 1.5.
        Assert.True(Audio.AudioIsPlaying("Click"));
        Wait(0.3f);
        Assert.False(Audio.AudioIsPlaying("Click"));
        Assert.All(Audio.Children, player => Assert.False(player.Active));
        Audio.PlayAudioClip("Click");
        // The third play takes one of the two idle players instead of adding another.
        Assert.Equal(2, Audio.Children.Count);
    }

    [Fact]
    public void A_player_that_somebody_holds_can_be_given_back_after_a_stop()
    {
        var player = Audio.CreateAudioObjectItemView("Click")!;
        Audio.StopAudioClip("Click");
        Audio.RemoveAudioObjectItemView("Click");
        Assert.False(player.Active);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.2f)]
    public void A_paused_sound_keeps_its_player_and_goes_on_as_loud_as_before(float fade)
    {
        Audio.PlayAudioClip("Click");
        Audio.PauseAudioClip("Click", true, fade);
        // Three seconds outlast the clip, so the player is still there only because a pause does
        // not count as an end.
        Wait(3);
        Assert.True(Audio.GetAudioObjectItemView("Click", out var player));
        var voice = player.GetAudioSources()[0].AudioSource;
        Assert.False(voice.Playing);
        Audio.PauseAudioClip("Click", false, fade);
        Wait(0.5f);
        Assert.Equal((true, 1), (voice.Playing, voice.Volume));
        // Now 1.2 seconds after going on, which is past the end of the clip wherever it was
        // paused.
        Wait(0.7f);
        Assert.False(Audio.AudioIsPlaying("Click"));
    }

    [Fact]
    public void Clips_of_one_sound_end_together()
    {
        Audio.PlayAudioClip("Show");
        // The first clip ended at 1 and the delayed one sounds from 2 to 3, so 2.5 falls within it
        // and 3.1 after it.
        Wait(2.5f);
        Assert.True(Audio.AudioIsPlaying("Show"));
        Wait(0.6f);
        Assert.False(Audio.AudioIsPlaying("Show"));
    }

    [Fact]
    public void Music_that_fades_away_may_begin_anew_meanwhile()
    {
        Audio.LoopAudioClip(_second, AudioConfigList.Music, fadeTime: 1, volume: 0.8f);
        Wait(0.5f);
        var voice = Audio.Find<Voice>()!;
        // Halfway through a fade of one second to 0.8.
        Assert.Equal(0.4f, voice.Volume, 1);
        Wait(3);
        Assert.Equal(0.8f, voice.Volume);
        Audio.StopAudioInGroup(AudioConfigList.Music, fadeTime: 1);
        // A voice that fades out no longer counts as playing in its group, although it can still
        // be heard.
        Assert.False(Audio.AnyAudioInGroupPlaying(AudioConfigList.Music));
        Wait(0.5f);
        Assert.True(voice.Playing);
        Audio.LoopAudioClip(_second, AudioConfigList.Music);
        Wait(1);
        Assert.False(voice.Playing);
        Assert.True(Audio.AudioIsPlaying(_second));
    }

    [Fact]
    public void Volumes_are_remembered_and_music_fades_from_where_it_is()
    {
        Audio.FadeMusic(0.5f, 1);
        Wait(1.1f);
        // Levels go from −80, which is silence, to 0.
        Assert.Equal(-40, Mixer.Level(AudioConfigList.Music));
        Audio.FadeMusic(1, 1);
        Wait(0.5f);
        // Halfway from -40 to 0. A fade that began from silence would be at -40 here.
        Assert.Equal(-20, Mixer.Level(AudioConfigList.Music), 2f);
        Audio.SfxState(false);
        Audio.MusicState(false);
        // A new fade value must not make muted music heard.
        Audio.SetMusicFade(0.7f);
        Assert.Equal(-80, Mixer.Level(AudioConfigList.Music));

        _loop.Restart(() => Task.CompletedTask);
        _loop.Step();
        // Before its start it does not know where volumes are stored.
        Assert.False(Audio.SfxMuted);
        Start();
        Assert.True(Audio.SfxMuted && Audio.MusicMuted);
        Assert.Equal(-80, Mixer.Level(AudioConfigList.Effects));
    }

    [Fact]
    public void Wrong_names_and_early_calls_are_only_noted()
    {
        var lines = new List<string>();
        _loop.Logged += line => lines.Add(line.Text);
        Audio.PlayAudioClip("No such sound");
        Audio.StopAudioClip("No such sound");
        // Single also shows that only one of the two calls writes a line.
        Assert.StartsWith("No audio object with name No such sound was found!", Assert.Single(lines));
        _loop.Restart(() => Task.CompletedTask);
        _loop.Step();
        Audio.PlayAudioClip("Click");
        Assert.Equal("AudioManager has not been initialized yet!", lines[^1]);
    }

    [Fact]
    public void The_games_own_sounds_are_known_by_name()
    {
        Audio.Init(AudioConfigList.Shipped());
        Audio.PlayAudioClip("far-away");
        Assert.True(Audio.AnyAudioInGroupPlaying(AudioConfigList.Music));
        Assert.True(Audio.Find<Voice>()!.Loop);
        Assert.InRange(Audio.Find<Voice>()!.Volume, 0.01f, 0.5f);
    }

    /// <summary>
    /// Steps whole frames until the time is reached and so may overshoot a little, which is why the
    /// tests keep a margin around each end.
    /// </summary>
    void Wait(float seconds)
    {
        var end = _loop.RealTime + seconds;
        _loop.StepUntil(() => _loop.RealTime >= end);
    }
}
