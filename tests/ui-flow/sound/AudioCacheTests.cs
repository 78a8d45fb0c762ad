/*
 * Checks how AudioCache tells a type from an ending, decodes raw samples and loads a file that
 * lies beside the program.
 */
namespace Tests.UiFlow;

public sealed class AudioCacheTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("http://host/street.MP3", AudioType.Mpeg)]
    [InlineData("http://host/street.ogg", AudioType.OggVorbis)]
    [InlineData("http://host/street.wav?v=2", AudioType.Unknown)]
    public void The_ending_names_the_type(string reference, AudioType type) => Assert.Equal(type, AudioCache.GetAudioType(reference));

    [Fact]
    public void A_name_without_an_ending_is_refused() => Assert.Throws<ArgumentException>(() => AudioCache.GetAudioType("street"));

    [Fact]
    public void Samples_are_read_highest_byte_first_and_turned_round_in_place()
    {
        // 3F800000 is 1 and BF000000 is -0.5 as 32-bit floats. The last two bytes make no whole
        // sample, so they yield no value and keep their order.
        byte[] bytes = [0x3F, 0x80, 0, 0, 0xBF, 0, 0, 0, 1, 2];

        Assert.Equal([1, -0.5f], AudioCache.ConvertByteToFloat(bytes));
        Assert.Equal([0, 0, 0x80, 0x3F, 0, 0, 0, 0xBF, 1, 2], bytes);
    }

    [Fact]
    public void Raw_samples_beside_the_program_become_a_sound() => _loop.Run(async () =>
    {
        var name = Path.GetRandomFileName();
        var file = Path.Join(AppContext.BaseDirectory, name);
        // 22050 samples of four bytes last 0.5 seconds at 44100 a second, and the three bytes left
        // over add nothing.
        File.WriteAllBytes(file, new byte[22050 * 4 + 3]);

        var sound = await new AudioCache(loadFromStreamingAssets: true, cacheLocally: false).LoadAudio(name);

        File.Delete(file);
        Assert.Equal((name, 0.5f), (sound!.Name, sound.Length));
    });
}
