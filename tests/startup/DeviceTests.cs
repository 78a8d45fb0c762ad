/*
 * Checks how the game adapts to its device: frame rate, render quality and sound settings. The
 * tests feed the loop frames of chosen lengths, or set a value and step once, and then read the
 * results from Window, the volume profile and SettingsData.
 */
using Wendlow;

namespace Tests.Startup;

public sealed class DeviceTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// A letter a reading: Slow, Fast, or slow in the Background.
    [Theory]
    [InlineData("SSSSSS", 30)]
    [InlineData("SSSSSFSSSSS", 60)]
    [InlineData("BBBBBBBB", 60)]
    public void A_machine_that_keeps_falling_behind_gets_half_the_rate(string readings, int rate)
    {
        Scene.Kept.Add(new FPSDisplay());
        foreach (var reading in readings)
        {
            App.Tell(focused: reading != 'B', paused: false);
            // Sixty frames make one reading. Six slow ones in a row halve the rate, while a fast
            // one after five starts the count again, and readings in the background do not count.
            for (var frame = 0; frame < 60; frame++)
                _loop.Step(reading == 'F' ? 1 / 60f : 1 / 40f);
        }
        Assert.Equal((rate, rate == 30), (Window.FrameRate, SettingsData.IsBatterySaverEnabled));
    }

    // The scale goes from a quarter, at a quality of 0, to 1.
    [Theory]
    [InlineData(0.9f, DepthOfFieldMode.Bokeh, 0.925f)]
    [InlineData(0.7f, DepthOfFieldMode.Gaussian, 0.775f)]
    [InlineData(0.5f, DepthOfFieldMode.Off, 0.625f)]
    public void Less_quality_is_less_blur_and_fewer_pixels(float quality, DepthOfFieldMode mode, float scale)
    {
        var profile = new VolumeProfile { DepthOfField = new() };
        Scene.Kept.Add(new AutomaticQualityController { Quality = quality, VolumeProfile = profile });
        _loop.Step();
        Assert.Equal(mode, profile.DepthOfField.Mode);
        // For a quality of 0.7 this is 0.25 + 0.75 * 0.7 = 0.775.
        Assert.Equal(scale, Window.RenderScale, 0.001f);
    }

    [Fact]
    public void A_sound_switch_that_is_off_reads_as_muted_once_there_is_sound()
    {
        // The setter takes what the switch shows, so false turns the sound off.
        SettingsData.IsSfxMuted = false;
        // Before Init there is no sound to mute, so the value reads false. The same assignment
        // after Init reads as muted and leaves the music alone.
        Assert.False(SettingsData.IsSfxMuted);
        AudioManager.Instance.Init(AudioConfigList.Shipped());
        SettingsData.IsSfxMuted = false;
        Assert.Equal((true, false, true), (SettingsData.IsSfxMuted, SettingsData.IsMusicMuted, SettingsData.IsHapticEnabled));
    }
}
