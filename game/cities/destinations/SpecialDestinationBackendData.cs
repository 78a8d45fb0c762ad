namespace Wendlow;

/// A far place that is open for some days, as the service tells of it.
public sealed class SpecialDestinationBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }

    /// The name in the player's language.
    [JsonProperty("title")] public string? Title { get => field ?? Name; set; }

    [JsonProperty("description")] public string? Description { get; set; }

    /// Announces it; without one it opens quietly.
    [JsonProperty("push_text")] public string? PushText { get; set; }
    [JsonProperty("scene_name")] public string? SceneName { get; set; }

    /// Its goals, as JSON within the text.
    [JsonProperty("location_rewards")] public string? LocationRewards { get; set; }
    [JsonProperty("color")] public string? CityColor { get; set; }
    [JsonProperty("board_image_url")] public string? BoardImageUrl { get; set; }
    [JsonProperty("list_image_url")] public string? ListImageUrl { get; set; }
    [JsonProperty("question_category_id", NullValueHandling = NullValueHandling.Ignore)] public long QuestionCategoryId { get; set; }

    /// Unix seconds.
    [JsonProperty("start_time", NullValueHandling = NullValueHandling.Ignore)] public long StartTime { get; set; }
    [JsonProperty("end_time", NullValueHandling = NullValueHandling.Ignore)] public long EndTime { get; set; }

    [JsonProperty("options")] public List<LocationOptionBackendData>? Options { get; set; }
    [JsonProperty("backdrops")] public List<LocationBackdropBackendData>? Backdrops { get; set; }
    [JsonProperty("souvenirs")] public List<SouvenirBackendData>? Souvenirs { get; set; }

    /// 0 while it is closed.
    [JsonProperty("special_destination_occurrence_id", NullValueHandling = NullValueHandling.Ignore)]
    public long SpecialDestinationOccurrenceId { get; set; }

    /// The team that leads.
    [JsonProperty("koth_team_score", NullValueHandling = NullValueHandling.Ignore)] public int KothTeamScore { get; set; }
    [JsonProperty("koth_team_id")] public string? KothTeamId { get; set; }

    /// The same, by the name that it has in `JoinedStarDestination`.
    [JsonIgnore]
    public long OccurrenceID
    {
        get => SpecialDestinationOccurrenceId;
        set => SpecialDestinationOccurrenceId = value;
    }

    /// The teams' event for the time that it is open, the same on every machine. None while it is closed.
    [JsonIgnore]
    public TeamGameEvent? OccurrenceGameEvent =>
        OccurrenceID == 0 ? null : new() { Id = $"SPECIAL_DESTINATION_{Id}_{OccurrenceID}".GetSHA256HashCode(), GroupSize = 50 };

    /// Where the members of the player's team meet in that event. None without a team.
    [JsonIgnore]
    public string? CustomGroupId => WendlowManager.TeamsManager is { InTeam: true } teams
        ? ObjectIdGenerator.FromString(FormattableString.Invariant($"SPECIAL_DESTINATION_{OccurrenceGameEvent?.Id}_{teams.TeamId}"))
        : null;

    public List<StarDestinationRewardItem> GetDestinationRewards()
    {
        if (string.IsNullOrEmpty(LocationRewards))
            return [];
        try
        {
            return JsonConvert.DeserializeObject<List<StarDestinationRewardItem>>(LocationRewards) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"Failed to deserialize LocationRewards for SpecialDestination {Id}: {e.Message}");
            return [];
        }
    }
}
