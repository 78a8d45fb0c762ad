namespace Wendlow.Content;

/// A small turn of fortune. Amounts below 0 are lost.
public sealed class ChanceCard
{
    internal ChanceCard(JsonEntry entry, IReadOnlyList<City> cities)
    {
        Text = entry.Unique("chance card", "text", entry.Text("text"));
        Reward = entry.One("reward", it => new RewardLine(it, least: -30));
        if (!entry.Has("city"))
            return;
        City = entry.Whole("city");
        if (cities.All(it => it.Id != City))
            throw entry.Fault("city", $"there is no city {City}");
    }

    public string Text { get; }

    /// The city it belongs to, or none for all of them.
    public int? City { get; }
    public RewardLine Reward { get; }
}
