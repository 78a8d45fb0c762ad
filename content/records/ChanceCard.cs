namespace Wendlow.Content;

/// A small turn of fortune. Amounts below 0 are lost.
public sealed class ChanceCard
{
    internal ChanceCard(Row row, IReadOnlyList<City> cities)
    {
        Text = row.Unique("chance card", "text", row.Text("text"));
        Reward = row.One("reward", it => new RewardLine(it, -30));
        if (!row.Has("city")) return;
        City = row.Whole("city");
        if (cities.All(it => it.Id != City)) throw row.Fault("city", $"there is no city {City}");
    }

    public string Text { get; }

    /// The city it belongs to, or none for all of them.
    public int? City { get; }
    public RewardLine Reward { get; }
}
