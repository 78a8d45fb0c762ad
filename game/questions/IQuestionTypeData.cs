namespace Wendlow;

/// How one kind of question is dressed.
public interface IQuestionTypeData
{
    QuestionType QuestionType { get; }

    /// What stands on the ribbon; empty for none.
    string GetTitle(CityConfig city);

    SKColor GetColor(WendlowCityQuestionDifficulty difficulty);
}
