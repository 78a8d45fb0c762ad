using Raylib_cs;

namespace Engine;

/// The sound card. Without one nothing is heard, and everything else goes on.
sealed class Speaker : IDisposable
{
    /// Music is read ahead by this many samples, so that it plays on while the game is busy for half a second.
    const int ReadAhead = 16384;

    /// Seconds. Many coins that land together are heard as one, since the same sound on top of itself would only be louder.
    const double Together = 0.03;

    static readonly PerLoop<Holder> Own = new(() => new());

    readonly Dictionary<Sound, Raylib_cs.Sound> _clips = [];
    readonly Dictionary<Sound, double> _begun = [];

    Speaker() => Own.Value.Speaker = this;

    public static Speaker? Current => Own.Value.Speaker;

    public static Speaker? Open()
    {
        if (OperatingSystem.IsLinux())
        {
            LinuxSound.Hush();
            LinuxSound.BufferMore();
        }
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return null;
        Raylib.SetAudioStreamBufferSizeDefault(ReadAhead);
        return new();
    }

    /// Begins to play. What repeats is read piece by piece, everything else is decoded once and kept.
    public Tone? Start(Sound sound, bool loop, float volume, float pitch)
    {
        if (loop)
        {
            var bytes = sound.Bytes;
            return new(Music(sound.Kind, bytes), bytes, volume, pitch);
        }
        if (Game.RealTime - _begun.GetValueOrDefault(sound, double.NegativeInfinity) < Together)
            return null;
        _begun[sound] = Game.RealTime;
        if (!_clips.TryGetValue(sound, out var clip))
        {
            Forget();
            var wave = Raylib.LoadWaveFromMemory(sound.Kind, sound.Bytes);
            _clips[sound] = clip = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
        }
        return new(Raylib.LoadSoundAlias(clip), volume, pitch);
    }

    public void Dispose()
    {
        Own.Value.Speaker = null;
        foreach (var clip in _clips.Values)
            Raylib.UnloadSound(clip);
        Raylib.CloseAudioDevice();
    }

    static unsafe Music Music(string kind, byte[] bytes)
    {
        fixed (byte* first = bytes)
        fixed (byte* name = System.Text.Encoding.ASCII.GetBytes(kind + '\0'))
            return Raylib.LoadMusicStreamFromMemory((sbyte*)name, first, bytes.Length);
    }

    void Forget()
    {
        foreach (var (sound, clip) in _clips)
            if (!sound.Alive)
            {
                _clips.Remove(sound);
                _begun.Remove(sound);
                Raylib.UnloadSound(clip);
            }
    }

    sealed class Holder
    {
        public Speaker? Speaker { get; set; }
    }
}
