namespace Tests;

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
    public void Raw_samples_beside_the_program_become_a_sound() => _loop.Run(async () =>
    {
        var name = Path.GetRandomFileName();
        var file = Path.Join(AppContext.BaseDirectory, name);
        File.WriteAllBytes(file, new byte[22050 * 4 + 3]);

        var sound = await new AudioCache(cacheLocally: false, loadFromStreamingAssets: true).LoadAudio(name);

        File.Delete(file);
        Assert.Equal((name, 0.5f), (sound!.Name, sound.Length));
    });
}
