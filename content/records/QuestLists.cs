namespace Wendlow.Content;

/// What the quests of the day are drawn from, and the goal of the week. Each daily reward's amount counts towards that goal.
public sealed class QuestLists(JsonEntry entry)
{
    public IReadOnlyList<Quest> Daily { get; } = entry.Many("daily", it => new Quest(it), 3);
    public IReadOnlyList<Quest> Weekly { get; } = entry.Many("weekly", it => new Quest(it), 1);
}

/// A count to reach, and what it brings.
public sealed class Quest(JsonEntry entry)
{
    /// The item type whose gains are counted; none where the tracker counts moments of the game.
    public string? Gain { get; } = entry.Has("gain") ? entry.ItemType("gain") : null;

    /// Who counts gains has only a name; who counts moments is an item type, whose balance is the count.
    public string Tracker { get; } = entry.Has("gain") ? entry.Text("tracker") : entry.ItemType("tracker");
    public int Target { get; } = entry.Whole("target", 1);
    public RewardLine Reward { get; } = entry.One("reward", it => new RewardLine(it));
}
