namespace Wendlow;

/// For questions that come with the game and not from the service, a list for each language. Today none do.
public sealed class QuestionListAsset
{
    public IReadOnlyList<QuestionList> QuestionJson { get; set; } = [];

    public List<WendlowQuestion>? GetQuestions(int localeId) =>
        QuestionJson.FirstOrDefault(list => list.LocaleId == localeId) is { } found ? JsonConvert.DeserializeObject<List<WendlowQuestion>>(found.Data) : null;
}

/// `Data` is a JSON list of questions as the service would send them.
public sealed record QuestionList(string Data, int LocaleId);
