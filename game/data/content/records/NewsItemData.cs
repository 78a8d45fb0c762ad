namespace Wendlow;

/// A piece of news from the makers of the game, perhaps with a present.
public sealed class NewsItemData
{
    [JsonProperty("id")] public long Id { get; set; }

    /// Unix seconds.
    [JsonProperty("published_at")] public long PublishedAt { get; set; }
    [JsonProperty("title")] public string? Title { get; set; }
    [JsonProperty("text")] public string? Text { get; set; }
    [JsonProperty("image_url")] public string? ImageUrl { get; set; }
    [JsonProperty("click_url")] public string? ClickUrl { get; set; }
    [JsonProperty("rewards")] public List<RemoteJsonBundleLineItem>? Rewards { get; set; }

    [JsonIgnore] public bool HasPresent => Rewards is { Count: > 0 } && !IsClaimed;

    /// What was told before she came is no news to her. Of a present that waits there she hears on her second day.
    [JsonIgnore]
    public bool IsNew => !IsRead && (PublishedAt >= Came || HasPresent && OlvixApi.AssumedBackendTime >= Came.ToUtcDateTime().AddDays(1));

    [JsonIgnore] public bool IsRead => WendlowUserDataManager.HasReadNews(Id);
    [JsonIgnore] public bool IsClaimed => WendlowUserDataManager.HasClaimedNews(Id);
    [JsonIgnore] public bool IsDeleted => WendlowUserDataManager.HasDeletedNews(Id);

    static long Came => WendlowUserDataManager.Data.UserCreated;
}
