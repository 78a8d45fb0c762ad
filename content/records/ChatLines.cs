namespace Wendlow.Content;

/// What simulated teams write in one language. "$name" stands for whom they speak to, "$city" for the city they speak of.
public sealed class ChatLines(JsonEntry entry)
{
    /// A team says nothing twice within so many lines.
    public const int Remembered = 100;

    const int Longest = 100;

    public string Language { get; } = entry.Unique("chat language", "language", entry.Text("language"));

    /// Whose teams speak it. The first language also serves all countries that nobody names.
    public IReadOnlyList<string> Countries { get; } = entry.Texts("countries", 0, longest: 2);

    public IReadOnlyList<string> Introductions { get; } = entry.Texts("introductions", 1, longest: 300);

    /// What the first mate says to a founder who was alone in her team.
    public IReadOnlyList<string> Hellos { get; } = entry.Texts("hellos", 5, longest: Longest);

    public IReadOnlyList<string> Greetings { get; } = entry.Texts("greetings", 5, longest: Longest);
    public IReadOnlyList<string> Cheers { get; } = entry.Texts("cheers", 5, longest: Longest);
    public IReadOnlyList<string> Thanks { get; } = entry.Texts("thanks", 5, longest: Longest);
    public IReadOnlyList<string> Talk { get; } = entry.Texts("talk", Remembered + 1, longest: Longest);
}
