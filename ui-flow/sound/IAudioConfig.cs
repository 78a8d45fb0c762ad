namespace Vistrel;

/// How a sound is made: of one clip, or of several.
public interface IAudioConfig
{
    string MixerGroup { get; }

    IReadOnlyList<AudioSourceConfig> AudioSourceConfigs { get; }
}

/// How one clip is played. The clip is fetched when it is first heard.
public sealed record AudioSourceConfig(Func<Sound> Clip) : IAudioConfig
{
    public string MixerGroup { get; init; } = AudioConfigList.Effects;
    public float Volume { get; init; } = 1;

    /// For sources that somebody drives by hand; a request to play brings its own.
    public float Pitch { get; init; } = 1;

    /// Seconds of play until it begins.
    public float Delay { get; init; }

    public bool Loop { get; init; }

    IReadOnlyList<AudioSourceConfig> IAudioConfig.AudioSourceConfigs => [this];
}

/// Clips that are played together.
public sealed record MultiAudioSourceConfig(params IReadOnlyList<AudioSourceConfig> AudioSourceConfigs) : IAudioConfig
{
    public string MixerGroup => AudioSourceConfigs[0].MixerGroup;
}
