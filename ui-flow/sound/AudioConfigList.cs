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

/// Clips that are played together under one name.
public sealed record AudioObject(string Name, params IReadOnlyList<AudioSourceConfig> Sources);

/// How one clip is played. The clip is fetched when it is first heard.
public sealed record AudioSourceConfig(Func<Sound> Clip)
{
    public string MixerGroup { get; init; } = AudioConfigList.Effects;
    public float Volume { get; init; } = 1;

    /// Seconds of play until it begins.
    public float Delay { get; init; }
    public bool Loop { get; init; }
}
