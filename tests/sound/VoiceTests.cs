/*
 * Plays silent sounds on a stepped game loop and measures in the loop's own time how long a voice
 * keeps playing. Silence builds a small WAVE file in memory, Read turns bytes into a Sound by
 * stepping the loop until the read is done, and Lasts and Wait step the same loop. The loop is
 * made anew for each test and must exist before Scene.Current or Mixer is used.
 */
using System.Buffers.Binary;

namespace Tests;

public sealed class VoiceTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// A second of silence has 8000 bytes.
    internal static Sound Silence(string name, float seconds)
    {
        // The header takes 44 bytes and the samples follow, left at zero. Half a second makes 44 +
        // 4000 bytes.
        var bytes = new byte[44 + (int)(seconds * 8000)];
        "RIFF"u8.CopyTo(bytes);
        "WAVEfmt "u8.CopyTo(bytes.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(16), 16);
        // The byte rate, from which the length follows: 8000 data bytes at 8000 a second last 1
        // second.
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(28), 8000);
        "data"u8.CopyTo(bytes.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(40), bytes.Length - 44);
        return Read(name, bytes);
    }

    [Fact]
    public void Sounds_last_as_long_without_a_sound_card()
    {
        var voice = Scene.Current.Add(new Voice { Sound = Silence("second", 1) });
        Assert.Equal(1, voice.Sound!.Length);
        voice.Play();
        Assert.Equal(1, Lasts(voice), 1);
        // Twice the pitch plays the same second in half the time.
        voice.Pitch = 2;
        voice.Play();
        Assert.Equal(0.5, Lasts(voice), 1);

        voice.Pitch = 1;
        voice.Play();
        Wait(0.5f);
        voice.Pause();
        // Far longer than the sound, so time spent paused must not count: half a second is still
        // left after Resume.
        Wait(5);
        Assert.False(voice.Playing);
        voice.Resume();
        Assert.Equal(0.5, Lasts(voice), 1);
    }

    [Fact]
    public void A_loop_ends_when_its_voice_is_hidden()
    {
        var voice = Scene.Current.Add(new Voice { Sound = Silence("second", 1), Loop = true });
        voice.Play();
        Wait(5);
        Assert.True(voice.Playing);
        // Hiding ends the loop for good. Showing the voice again does not restart it, and Play on
        // a hidden voice does nothing.
        voice.Active = false;
        voice.Active = true;
        Assert.False(voice.Playing);
        voice.Active = false;
        voice.Play();
        Assert.False(voice.Playing);
    }

    [Fact]
    public void A_window_that_is_put_away_is_silent()
    {
        Assert.Equal(1, Mixer.Gain(AudioConfigList.Effects));
        App.Tell(focused: false, paused: true);
        Assert.Equal(0, Mixer.Gain(AudioConfigList.Effects));
        App.Tell(focused: true, paused: false);
        Assert.Equal(1, Mixer.Gain(AudioConfigList.Effects));
    }

    [Fact]
    public void Only_sounds_are_sounds()
    {
        // Bytes that are no sound throw once the result is fetched, whereas an unknown shipped
        // name gives a sound of length 0.
        Assert.Throws<InvalidDataException>(() => Read("page", "<html>"u8.ToArray()));
        Assert.True(Sound.Shipped("Click").Length > 0);
        Assert.Equal(0, Sound.Shipped("no such sound").Length);
    }

    static Sound Read(string name, byte[] bytes)
    {
        var read = Sound.FromBytes(name, bytes);
        // Reading finishes while the loop steps, so blocking on the result without stepping could
        // wait forever.
        GameLoop.Current.StepUntil(() => read.IsCompleted);
        return read.GetAwaiter().GetResult();
    }

    /// <summary>
    /// Steps until the voice stops, so a looping voice must not be passed. The result is exact only
    /// to a frame, hence the one decimal in the checks.
    /// </summary>
    double Lasts(Voice voice)
    {
        var start = _loop.RealTime;
        _loop.StepUntil(() => !voice.Playing);
        return _loop.RealTime - start;
    }

    void Wait(float seconds)
    {
        var end = _loop.RealTime + seconds;
        _loop.StepUntil(() => _loop.RealTime >= end);
    }
}
