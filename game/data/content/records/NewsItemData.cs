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

    /// What was told before she came is no news to her.
    [JsonIgnore] public bool IsNew => !IsRead && PublishedAt >= WendlowUserDataManager.Data.UserCreated;

    [JsonIgnore] public bool IsRead => WendlowUserDataManager.HasReadNews(Id);
    [JsonIgnore] public bool IsClaimed => WendlowUserDataManager.HasClaimedNews(Id);
    [JsonIgnore] public bool IsDeleted => WendlowUserDataManager.HasDeletedNews(Id);
}
