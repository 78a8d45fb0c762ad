namespace Wendlow.Content;

/// A goal for the long run.
public sealed class Milestone(JsonEntry entry)
{
    public int Id { get; } = entry.Unique("milestone", "id", entry.Whole("id", 1));

    /// The item type whose balance is the progress.
    public string Tracker { get; } = entry.ItemType("tracker");
    public int Target { get; } = entry.Whole("target", 1);
    public IReadOnlyList<RewardLine> Rewards { get; } = entry.Rewards("rewards");
    public string Title { get; } = entry.Text("title", 40);
    public string Text { get; } = entry.Text("text");
    public string Picture { get; } = entry.Picture("picture");
}
