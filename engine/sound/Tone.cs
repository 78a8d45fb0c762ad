using Raylib_cs;

namespace Engine;

/// A sound that is being heard.
sealed class Tone : IDisposable
{
    readonly Raylib_cs.Sound _clip;
    readonly Music _music;
    readonly byte[]? _source;
    readonly AudioStream _stream;
    readonly bool _repeats;
    readonly Action? _ended;

    public Tone(Raylib_cs.Sound clip, float volume, float pitch, Action ended)
    {
        _clip = clip;
        _ended = ended;
        _stream = clip.Stream;
        Update(volume, pitch);
        Raylib.PlaySound(clip);
    }

    /// The music is read from `source` while it plays, so that must be pinned, as `Sound.Bytes` is.
    public Tone(Music music, byte[] source, float volume, float pitch)
    {
        _music = music;
        _source = source;
        _stream = music.Stream;
        _repeats = true;
        Update(volume, pitch);
        Raylib.PlayMusicStream(music);
    }

    /// Only tells of a clip. For music, which never ends by itself, it is always false.
    public bool Sounds => !_repeats && Raylib.IsSoundPlaying(_clip);

    public void Update(float volume, float pitch)
    {
        Raylib.SetAudioStreamVolume(_stream, volume);
        Raylib.SetAudioStreamPitch(_stream, pitch);
        if (_repeats)
            Raylib.UpdateMusicStream(_music);
    }

    public void Pause(bool paused)
    {
        if (paused)
            Raylib.PauseAudioStream(_stream);
        else
            Raylib.ResumeAudioStream(_stream);
    }

    public void Dispose()
    {
        if (_repeats)
            Raylib.UnloadMusicStream(_music);
        else
            Raylib.UnloadSoundAlias(_clip);
        _ended?.Invoke();
        GC.KeepAlive(_source);
    }
}
