using System.Text;

namespace Vistrel;

/// The sounds that the game knows by name.
public sealed record AudioConfigList(IReadOnlyList<AudioObject> AudioObjects)
{
    /// The groups of the mixer. Music can be stopped as a whole.
    public const string Music = "Music", Effects = "effects";

    /// Where the player's volumes are stored.
    public string MusicMixerGroup { get; init; } = "MusicVolume";
    public string SfxMixerGroup { get; init; } = "SFXVolume";

    /// For clips that are played without a group.
    public string DefaultAudioMixerGroup { get; init; } = Effects;

    /// All sounds that ship with the game.
    public static AudioConfigList Shipped()
    {
        var list = Archive.Read("sounds/sounds.json") is { } file ? Json.Read<ShippedSound[]>(Encoding.UTF8.GetString(file)) : [];
        return new([.. list.Select(it => new AudioObject(it.Name, it.Config))]);
    }

    sealed record ShippedSound(string Name, string Group, float Volume, bool Loop)
    {
        public AudioSourceConfig Config => new(() => Sound.Shipped(Name)) { MixerGroup = Group, Volume = Volume, Loop = Loop };
    }
}
