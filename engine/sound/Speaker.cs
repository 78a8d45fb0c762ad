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

    readonly Dictionary<Sound, Clip> _clips = [];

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
        Limiter.Attach();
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
        if (!_clips.TryGetValue(sound, out var clip))
        {
            Forget();
            var wave = Raylib.LoadWaveFromMemory(sound.Kind, sound.Bytes);
            _clips[sound] = clip = new(Raylib.LoadSoundFromWave(wave));
            Raylib.UnloadWave(wave);
        }
        if (Game.RealTime - clip.Begun < Together)
            return null;
        clip.Begun = Game.RealTime;
        clip.Heard++;
        return new(Raylib.LoadSoundAlias(clip.Samples), volume, pitch, ended: () => clip.Heard--);
    }

    public void Dispose()
    {
        Own.Value.Speaker = null;
        foreach (var clip in _clips.Values)
            Raylib.UnloadSound(clip.Samples);
        Raylib.CloseAudioDevice();
    }

    static unsafe Music Music(string kind, byte[] bytes)
    {
        fixed (byte* first = bytes)
        fixed (byte* name = System.Text.Encoding.ASCII.GetBytes(kind + '\0'))
            return Raylib.LoadMusicStreamFromMemory((sbyte*)name, first, bytes.Length);
    }

    /// What is still heard is read until its end.
    void Forget()
    {
        foreach (var (sound, clip) in _clips)
            if (!sound.Alive && clip.Heard == 0)
            {
                _clips.Remove(sound);
                Raylib.UnloadSound(clip.Samples);
            }
    }

    sealed class Clip(Raylib_cs.Sound samples)
    {
        public Raylib_cs.Sound Samples => samples;
        public double Begun { get; set; } = double.NegativeInfinity;
        public int Heard { get; set; }
    }

    sealed class Holder
    {
        public Speaker? Speaker { get; set; }
    }
}
