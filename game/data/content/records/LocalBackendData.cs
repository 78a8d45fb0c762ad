namespace Wendlow;

/// Somebody who lives in a city and needs help.
public sealed class LocalBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("steps")] public int Steps { get; set; }
    [JsonProperty("area_image_url")] public string? AreaImageUrl { get; set; }
    [JsonProperty("character_image_url")] public string? CharacterImageUrl { get; set; }
    [JsonProperty("character_audio_clip_url")] public string? CharacterAudioClipUrl { get; set; }
    [JsonProperty("color")] public string? Color { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("occupation")] public string? Occupation { get; set; }

    /// The picture of what the help brings: one more stands in the local's room with each step.
    [JsonProperty("thing_image_url")] public string? ThingImageUrl { get; set; }

    [JsonProperty("info_texts")] public List<string>? InfoTexts { get; set; }
    [JsonProperty("solution_texts")] public List<string>? SolutionTexts { get; set; }
}
