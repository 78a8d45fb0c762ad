/*
 * Reads one news entry on construction, where only the link and the rewards may be missing.
 */
namespace Wendlow.Content;

/// Word from the makers of the game, perhaps with a present.
public sealed class NewsItem(JsonEntry entry)
{
    public int Id { get; } = entry.Unique("news", "id", entry.Whole("id", 1));

    public DateTimeOffset Published { get; } = entry.Day("published");
    public string Title { get; } = entry.Text("title", 40);
    public string Text { get; } = entry.Text("text");
    public string Picture { get; } = entry.Picture("picture");
    public string? Link { get; } = entry.Has("link") ? entry.Link("link") : null;
    /// <summary>
    /// Without rewards the list is empty, not null, so it can be looped over unchecked.
    /// </summary>
    public IReadOnlyList<RewardLine> Rewards { get; } = entry.Has("rewards") ? entry.Rewards("rewards") : [];
}
