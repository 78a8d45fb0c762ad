namespace Wendlow.Content;

/// Work that the newspaper offers.
public sealed class Job(JsonEntry entry, int city)
{
    public int Id { get; } = City.Number(entry, city, 3);
    public string Name { get; } = entry.Text("name");
    public string Picture { get; } = entry.Picture("picture");
    public QuestionCategory Questions { get; } = entry.Category("questions", 13, shared: 26);
}
