using System.Buffers.Binary;
using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine;

/// Something to be heard. Many voices may play it at once.
public sealed class Sound : IDisposable
{
    static readonly ConcurrentDictionary<string, Sound> Known = new();

    readonly bool _shipped;

    /// None for a shipped sound, whose bytes can be read from the archive again.
    readonly byte[]? _bytes;
    readonly WeakReference<byte[]> _lastRead;

    Sound(string name, byte[] bytes, float length, bool shipped = false)
    {
        Name = name;
        Kind = KindOf(bytes);
        Length = length;
        _shipped = shipped;
        _bytes = shipped ? null : bytes;
        _lastRead = new(bytes);
    }

    public string Name { get; }

    /// In seconds, at its own pitch.
    public float Length { get; }
    public bool Alive { get; private set; } = true;

    internal string Kind { get; }

    /// The file as it was packed. It never moves in memory, since music is read from it while it plays; whoever plays it must hold it.
    internal byte[] Bytes
    {
        get
        {
            if (_bytes != null)
                return _bytes;
            if (!_lastRead.TryGetTarget(out var bytes))
                _lastRead.SetTarget(bytes = Packed(Name) ?? []);
            return bytes;
        }
    }

    /// A sound of the archive. It lives as long as the program, its bytes only while it plays.
    public static Sound Shipped(string name) => Known.GetOrAdd(name, static name =>
    {
        if (Packed(name) is { } bytes)
            return Read(name, bytes, shipped: true);
        Log.Error($"There is no sound \"{name}\".");
        return new(name, [], 0, shipped: true);
    });

    /// The sound of the archive that lies behind the address of a service, if it is one of them.
    public static Sound? ShippedAt(string? address) => Archive.Behind(address) is { } file ? Shipped(Path.GetFileNameWithoutExtension(file)) : null;

    /// Reads WAV, OGG and MP3; without a type the first bytes tell which. Fails when the bytes are no sound of that type.
    public static Task<Sound> FromBytes(string name, byte[] bytes, AudioType type = AudioType.Unknown) => Game.Outside(Task.Run(() =>
        type == AudioType.Unknown || type == TypeOf(bytes) ? Read(name, bytes, shipped: false) : throw new InvalidDataException($"\"{name}\" is no {type}.")));

    /// One channel of samples from -1 to 1.
    public static Sound FromSamples(string name, ReadOnlySpan<float> samples, int rate)
    {
        using var wave = new MemoryStream();
        using var writer = new BinaryWriter(wave);
        writer.Write("RIFF"u8);
        writer.Write(36 + samples.Length * 2);
        writer.Write("WAVEfmt "u8);
        // Length of the format, plain samples on one channel, their rate, bytes a second, bytes and bits of a sample.
        foreach (var word in (int[])[16, 1 | 1 << 16, rate, rate * 2, 2 | 16 << 16])
            writer.Write(word);
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        foreach (var sample in samples)
            writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        return Read(name, wave.ToArray(), shipped: false);
    }

    /// A shipped sound can still be played.
    public void Dispose() => Alive = _shipped;

    static Sound Read(string name, byte[] bytes, bool shipped)
    {
        var length = KindOf(bytes) == ".wav" ? LengthOfWave(bytes) : LengthOfDecoded(bytes);
        if (length <= 0)
            throw new InvalidDataException($"\"{name}\" is no sound.");
        return new(name, shipped ? bytes : Pinned(bytes), length, shipped);
    }

    static byte[] Pinned(byte[] bytes)
    {
        var pinned = GC.AllocateUninitializedArray<byte>(bytes.Length, pinned: true);
        bytes.CopyTo(pinned, 0);
        return pinned;
    }

    static byte[]? Packed(string name) => Archive.Read($"sounds/{name}.wav", pinned: true);

    static AudioType TypeOf(ReadOnlySpan<byte> bytes) =>
        bytes.StartsWith("RIFF"u8) ? AudioType.Wav : bytes.StartsWith("OggS"u8) ? AudioType.OggVorbis : AudioType.Mpeg;

    static string KindOf(ReadOnlySpan<byte> bytes) => TypeOf(bytes) switch { AudioType.Wav => ".wav", AudioType.OggVorbis => ".ogg", _ => ".mp3" };

    static float LengthOfWave(ReadOnlySpan<byte> bytes)
    {
        var bytesASecond = 0;
        var at = 12;
        while (at + 8 <= bytes.Length)
        {
            var chunk = bytes.Slice(at, 4);
            var size = BinaryPrimitives.ReadInt32LittleEndian(bytes[(at + 4)..]);
            if (size < 0)
                break;
            if (chunk.SequenceEqual("data"u8))
                return bytesASecond > 0 ? Math.Min(size, bytes.Length - at - 8) / (float)bytesASecond : 0;
            if (chunk.SequenceEqual("fmt "u8) && at + 20 <= bytes.Length)
                bytesASecond = BinaryPrimitives.ReadInt32LittleEndian(bytes[(at + 16)..]);
            at += 8 + size + (size & 1);
        }
        return 0;
    }

    static float LengthOfDecoded(byte[] bytes)
    {
        var wave = Raylib.LoadWaveFromMemory(KindOf(bytes), bytes);
        if (!Raylib.IsWaveValid(wave))
            return 0;
        var length = wave.SampleCount / (float)wave.SampleRate;
        Raylib.UnloadWave(wave);
        return length;
    }
}

/// The formats that a file's ending can name. AIFF is not decoded.
public enum AudioType { Unknown, OggVorbis, Wav, Aiff, Mpeg }
