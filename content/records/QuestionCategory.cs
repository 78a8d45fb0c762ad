namespace Wendlow.Content;

/// A box of questions about one thing: a city, a landmark, a trade.
public sealed class QuestionCategory(Row row, string name)
{
    public string Name => name;
    public int Id { get; } = row.Unique("number", "category", row.Whole("category", 1001));
    public IReadOnlyList<Question> Questions { get; } = row.Many("questions", it => new Question(it, row.Whole("category")), 1);
}
