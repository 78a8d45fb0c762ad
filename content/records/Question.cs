namespace Wendlow.Content;

/// A question with four answers, or a statement that is true or false.
public sealed class Question
{
    internal const int LongestText = 90;

    internal Question(JsonEntry entry, int category)
    {
        Id = entry.Unique("question", "no", category * 1000L + entry.Whole("no", 1, 999));
        Text = entry.Unique("question", "q", entry.Text("q", LongestText));
        Picture = entry.PictureOrNone("picture");
        if (entry.Has("true"))
        {
            True = entry.Flag("true");
            return;
        }
        Answers = ReadAnswers(entry);
    }

    public long Id { get; }
    public string Text { get; }
    public string? Picture { get; }

    /// None for a question with four answers.
    public bool? True { get; }

    /// The right one first; empty for a statement.
    public IReadOnlyList<string> Answers { get; } = [];

    internal static IReadOnlyList<string> ReadAnswers(JsonEntry entry)
    {
        var answers = entry.Texts("a", 4, 4, 28);
        return answers.Distinct(StringComparer.OrdinalIgnoreCase).Count() == 4 ? answers : throw entry.Fault("a", "has two equal answers");
    }
}
