namespace Wendlow.Content;

/// A sight that a run of questions leads to, and what the guide tells on the way in.
public sealed class Landmark(JsonEntry entry, int city)
{
    public int Id { get; } = City.Number(entry, city, 1);
    public string Name { get; } = entry.Text("name");
    public string Picture { get; } = entry.Picture("picture");
    public QuestionCategory Questions { get; } = entry.Category("questions", 10);
    public IReadOnlyList<string> Intro { get; } = entry.Texts("intro", 5);
}
