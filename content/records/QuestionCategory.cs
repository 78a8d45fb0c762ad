namespace Wendlow.Content;

/// A box of questions about one thing: a city, a landmark, a trade.
public sealed class QuestionCategory
{
    internal QuestionCategory(JsonEntry entry, string name)
    {
        Name = name;
        Id = entry.Unique("number", "category", entry.Whole("category", 1001));
        Questions = entry.Many("questions", it => new Question(it, Id), 1);
        entry.Retire("question", Id * 1000L);
    }

    public string Name { get; }
    public int Id { get; }
    public IReadOnlyList<Question> Questions { get; }
}
