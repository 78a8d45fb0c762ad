namespace Wendlow.Content;

/// The texts of cities, questions, items and news in one language. What nobody has translated stays English.
public sealed class Translation
{
    /// How folders below translations/ may be called, and the numbers under which clients ask for them. Only some of them exist.
    public static readonly IReadOnlyDictionary<string, int> Locales = new Dictionary<string, int> { ["sv"] = 2, ["da"] = 3, ["no"] = 4, ["de"] = 5 };

    // The same English word may be another one elsewhere, so a text belongs to its record.
    readonly Dictionary<(object Record, string English), string> _texts = [];

    public static Translation English { get; } = new();

    public bool Has(object record, string english) => _texts.ContainsKey((record, english));

    public string Of(object record, string english) => _texts.GetValueOrDefault((record, english), english);

    public IReadOnlyList<string> Of(object record, IReadOnlyList<string> english) => [.. english.Select(it => Of(record, it))];

    internal void Add(object record, string english, string text) => _texts[(record, english)] = text;
}
