namespace Wendlow.Content;

/// A small turn of fortune. Amounts below 0 are lost.
public sealed class ChanceCard(Row row)
{
    public string Text { get; } = row.Unique("chance card", "text", row.Text("text"));

    /// The city it belongs to, or none for all of them.
    public int? City { get; } = row.Has("city") ? row.Whole("city", 1, 999) : null;
    public RewardLine Reward { get; } = row.One("reward", it => new RewardLine(it, -30));
}
