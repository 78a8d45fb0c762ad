namespace Wendlow;

/// A question in the pool of a city or a job, and how players have answered it. The game does not ask for these today.
public sealed class WendlowCityQuestionData
{
    [JsonProperty("question_id")] public long QuestionId { get; set; }
    [JsonProperty("weight")] public int Weight { get; set; }
    [JsonProperty("unknown_difficulty")] public int UnknownDifficulty { get; set; }
    [JsonProperty("answer1", NullValueHandling = NullValueHandling.Ignore)] public float Answer1 { get; set; }
    [JsonProperty("answer2", NullValueHandling = NullValueHandling.Ignore)] public float Answer2 { get; set; }
    [JsonProperty("answer3", NullValueHandling = NullValueHandling.Ignore)] public float Answer3 { get; set; }
    [JsonProperty("answer4", NullValueHandling = NullValueHandling.Ignore)] public float Answer4 { get; set; }

    /// The right answer comes first.
    public float GetAnswerFactorByIndex(int index) => index switch
    {
        0 => Answer1,
        1 => Answer2,
        2 => Answer3,
        3 => Answer4,
        _ => 0,
    };

    /// The share of those who were wrong.
    public float GetCorrectSmarterThan() => Answer2 + Answer3 + Answer4;
}
