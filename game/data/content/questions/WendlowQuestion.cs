namespace Wendlow;

/// A question with one right answer. Statements have a single wrong one, which leaves the other two empty.
public sealed partial class WendlowQuestion : ITypedObject
{
    [JsonProperty("question_id")] public long QuestionId { get; set; }
    [JsonProperty("question")] public string? Question { get; set; }
    [JsonProperty("image_url")] public string? ImageUrl { get; set; }
    [JsonProperty("correct_alternative")] public string? CorrectAlternative { get; set; }
    [JsonProperty("wrong_alternative1")] public string? WrongAlternative1 { get; set; }
    [JsonProperty("wrong_alternative2")] public string? WrongAlternative2 { get; set; }
    [JsonProperty("wrong_alternative3")] public string? WrongAlternative3 { get; set; }

    /// Set by whoever draws the question.
    [JsonIgnore] public WendlowCityQuestionDifficulty Difficulty { get; set; }

    /// A shield has forgiven an answer; it will not forgive another one.
    [JsonIgnore] public bool UsedBoosterOnThisQuestion { get; set; }

    [JsonIgnore] public string TypeName => nameof(WendlowQuestion);

    /// Only questions from beyond the city have a heading of their own.
    public bool GetQuestionTypeTitle(QuestionType questionType, out string title)
    {
        title = questionType switch
        {
            QuestionType.WorldQuestion => Terms.Get("QuestionType/WorldQuestion") + "\n",
            QuestionType.DailyQuestion => Terms.Get("QuestionType/DailyQuestion"),
            _ => "",
        };
        return questionType is QuestionType.WorldQuestion or QuestionType.DailyQuestion;
    }

    /// The right answer comes first.
    public string GetAnswerText(int index) => index switch
    {
        0 => CorrectAlternative,
        1 => WrongAlternative1,
        2 => WrongAlternative2,
        3 => WrongAlternative3,
        _ => null,
    } ?? "";
}
