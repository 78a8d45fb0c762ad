using System.Buffers.Binary;

namespace Vistrel;

/// The sounds of a place, by address, as long as somebody holds them. A name without an address is a sound that ships with the game.
public sealed class AudioCache
{
    const int RawRate = 44100;

    readonly HeldThings<Sound> _sounds;
    readonly bool _cacheLocally;
    readonly bool _loadFromStreamingAssets;

    /// With `loadFromStreamingAssets` the references name files of raw samples that lie beside the program.
    public AudioCache(bool loadFromStreamingAssets, bool cacheLocally)
    {
        _cacheLocally = cacheLocally;
        _loadFromStreamingAssets = loadFromStreamingAssets;
        _sounds = new(Fetch, (reference, failure) => Log.Error($"Failed to load:{GetUrl(reference)} error:{failure.Message}"));
    }

    public static string CachePath(string reference) => Downloads.PathOf(reference);

    /// Goes by what stands behind the last dot, so an address with a query behind its ending is of an unknown type.
    public static AudioType GetAudioType(string reference) => Path.GetExtension(reference).ToLowerInvariant() switch
    {
        ".ogg" => AudioType.OggVorbis,
        ".wav" => AudioType.Wav,
        ".aiff" => AudioType.Aiff,
        ".mp3" => AudioType.Mpeg,
        _ when reference.Contains('.') => AudioType.Unknown,
        _ => throw new ArgumentException("The name of a sound needs an ending.", nameof(reference)),
    };

    /// Samples with their highest byte first; a rest of less than four bytes is left over. The bytes of each sample are turned round in `array` itself.
    public static float[] ConvertByteToFloat(byte[] array)
    {
        var samples = new float[array.Length / sizeof(float)];
        for (var i = 0; i < samples.Length; i++)
        {
            var bytes = array.AsSpan(i * sizeof(float), sizeof(float));
            bytes.Reverse();
            samples[i] = BinaryPrimitives.ReadSingleLittleEndian(bytes);
        }
        return samples;
    }

    public string GetUrl(string reference) => Downloads.SourceOf(reference, _cacheLocally, _loadFromStreamingAssets);

    /// Takes one hold on the sound, to be given back with `UnloadAudioClip` even when nothing came.
    public Task<Sound?> LoadAudio(string? reference) => _sounds.Hold(reference);

    /// The same for a runner; the sound is then found with `GetAudioClip`.
    public Task LoadAudioCoroutine(string reference, CancellationToken token) => LoadAudio(reference).WaitAsync(token);

    public void UnloadAudioClip(string? reference) => _sounds.Release(reference);

    /// The sound if it is there already.
    public Sound? GetAudioClip(string? reference) => _sounds.Find(reference);

    public void Clear() => _sounds.Clear();

    static Sound? Shipped(string reference) => reference.Contains("://") ? Sound.ShippedAt(reference) : Sound.Shipped(reference);

    Task<Sound> Fetch(string reference) =>
        _loadFromStreamingAssets
            ? Downloads.Load(GetUrl(reference), null, (_, bytes) => Task.FromResult(Sound.FromSamples(reference, ConvertByteToFloat(bytes), RawRate)))
        : Shipped(reference) is { } sound ? Task.FromResult(sound)
        : Download(reference, GetAudioType(reference));

    Task<Sound> Download(string reference, AudioType type) =>
        Downloads.Load(reference, _cacheLocally ? CachePath(reference) : null, (name, bytes) => Sound.FromBytes(name, bytes, type));
}
