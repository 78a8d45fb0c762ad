namespace Vistrel;

/// The sounds of a place, by address, as long as somebody holds them. A name without an address is a sound that ships with the game.
public sealed class AudioCache(bool cacheLocally)
{
    readonly HeldThings<Sound> _sounds = new(
        reference => Shipped(reference) is { } sound ? Task.FromResult(sound)
            : Downloads.Load(reference, cacheLocally ? Downloads.PathOf(reference) : null, Sound.FromBytes),
        (reference, failure) => Log.Error($"Failed to load:{reference} error:{failure.Message}"));

    /// Takes one hold on the sound, to be given back with `UnloadAudioClip` even when nothing came.
    public Task<Sound?> LoadAudio(string? reference) => _sounds.Hold(reference);

    public void UnloadAudioClip(string? reference) => _sounds.Release(reference);

    /// The sound if it is there already.
    public Sound? GetAudioClip(string? reference) => _sounds.Find(reference);

    public void Clear() => _sounds.Clear();

    static Sound? Shipped(string reference) => reference.Contains("://") ? Sound.ShippedAt(reference) : Sound.Shipped(reference);
}
