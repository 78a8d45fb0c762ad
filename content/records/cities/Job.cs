namespace Wendlow.Content;

/// Work that the newspaper offers.
public sealed class Job(JsonEntry entry, int city)
{
    /// So many jobs of the same trade, one after the other on the journey, ask nothing twice.
    public const int Turns = 3;

    /// The board fetches so many for one job.
    const int Asked = 13;

    public int Id { get; } = City.Number(entry, city, 3);
    public string Name { get; } = entry.Text("name");
    public string Picture { get; } = entry.Picture("picture");
    public QuestionCategory Questions { get; } = entry.Category("questions", Asked, shared: Turns * Asked);
}
