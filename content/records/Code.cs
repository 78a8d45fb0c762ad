namespace Wendlow.Content;

/// A word that brings a present, once for each player.
public sealed class Code(JsonEntry entry)
{
    public string Word { get; } = entry.Unique("code", "code", Plain(entry.Text("code", 30)));
    public IReadOnlyList<RewardLine> Rewards { get; } = entry.Rewards("rewards");

    /// The end of its last day.
    public DateTimeOffset Expires { get; } = entry.Has("until") ? entry.Day("until").AddDays(1) : DateTimeOffset.MaxValue;

    /// How often all players together may use it.
    public int Uses { get; } = entry.Has("uses") ? entry.Whole("uses", 1) : int.MaxValue;

    /// Blanks around a code and the case of its letters do not count.
    public static string Plain(string typed) => typed.Trim().ToUpperInvariant();
}
