namespace Wendlow.Content;

/// A box of questions about one thing: a city, a landmark, a trade.
public sealed class QuestionCategory
{
    internal QuestionCategory(Row row, string name)
    {
        Name = name;
        Id = row.Unique("number", "category", row.Whole("category", 1001));
        Questions = row.Many("questions", it => new Question(it, Id), 1);
        row.Retire("question", Id * 1000L);
    }

    public string Name { get; }
    public int Id { get; }
    public IReadOnlyList<Question> Questions { get; }
}
