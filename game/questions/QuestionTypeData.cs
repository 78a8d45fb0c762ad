namespace Wendlow;

/// Looks the same at every difficulty, and has a title of its own.
public sealed record QuestionTypeData(QuestionType QuestionType, string Title, SKColor Color) : IQuestionTypeData
{
    public string GetTitle(CityConfig city) => Terms.Get(Title);

    public SKColor GetColor(WendlowCityQuestionDifficulty difficulty) => Color;
}
