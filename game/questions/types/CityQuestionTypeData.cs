/*
 * Dresses city questions: the difficulty's number picks the colour, so a list too short throws.
 */
namespace Wendlow;

/// Has a colour for each difficulty.
public sealed record CityQuestionTypeData(Picture Icon, params IReadOnlyList<SKColor> Color) : IQuestionTypeData
{
    public QuestionType QuestionType => QuestionType.CityQuestion;

    public SKColor GetColor(WendlowCityQuestionDifficulty difficulty) => Color[(int)difficulty];
}
