/*
 * Reads a job from its row; `City.Number` with kind 3 makes no 4 of city 12 into 12304.
 */
namespace Wendlow.Content;

/// Work that the newspaper offers.
public sealed class Job(Row row, int city)
{
    public int Id { get; } = City.Number(row, city, 3);
    public string Name { get; } = row.Text("name");
    public string Picture { get; } = row.Picture("picture");
    public QuestionCategory Questions { get; } = row.Category("questions", 13, shared: 26);
}
