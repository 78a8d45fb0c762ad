namespace Wendlow.Content;

/// A sight that a run of questions leads to, and what the guide tells on the way in.
public sealed class Landmark(Row row, int city)
{
    public int Id { get; } = City.Number(row, city, 1);
    public string Name { get; } = row.Text("name");
    public string Picture { get; } = row.Picture("picture");
    public QuestionCategory Questions { get; } = row.Category("questions", 10);
    public IReadOnlyList<string> Intro { get; } = row.Texts("intro", 5);
}
