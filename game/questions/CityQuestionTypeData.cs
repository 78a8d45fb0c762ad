namespace Wendlow;

/// Bears the city's name, and a colour for each difficulty.
public sealed record CityQuestionTypeData(params IReadOnlyList<SKColor> Color) : IQuestionTypeData
{
    public QuestionType QuestionType => QuestionType.CityQuestion;

    public string GetTitle(CityConfig city) => city.CityName;

    public SKColor GetColor(WendlowCityQuestionDifficulty difficulty) => Color[(int)difficulty];
}
