using System.Text;

namespace Vistrel;

/// The sounds that the game knows by name.
public sealed record AudioConfigList(IReadOnlyList<AudioObject> AudioObjects)
{
    /// The groups of the mixer, as the files in `content/sounds/` spell them. Music can be stopped as a whole.
    public const string Music = "Music", Effects = "effects";

    /// Tunes and streets lie under everything else.
    public const float MusicVolume = 0.075f;

    /// Where the player's volumes are stored.
    public string MusicMixerGroup { get; init; } = "MusicVolume";
    public string SfxMixerGroup { get; init; } = "SFXVolume";

    /// Decibels that the mixer adds to the music, which at its own volume would drown in the noise of a room.
    public float MusicBoost { get; init; } = 17;

    /// Decibels that it adds to everything else.
    public float EffectsBoost { get; init; } = 6;

    public string DefaultAudioMixerGroup { get; init; } = Effects;

    public static AudioConfigList Shipped()
    {
        var list = Archive.Read("sounds/sounds.json") is { } file ? Json.Read<ShippedSound[]>(Encoding.UTF8.GetString(file)) : [];
        return new([.. list.Select(it => new AudioObject(it.Name, it.Config))]);
    }

    sealed record ShippedSound(string Name, string Group, bool Loop)
    {
        public AudioSourceConfig Config => new(() => Sound.Shipped(Name)) { MixerGroup = Group, Volume = Group == Music ? MusicVolume : 1, Loop = Loop };
    }
}
