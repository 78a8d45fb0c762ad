namespace Wendlow;

/// How one kind of question is dressed.
public interface IQuestionTypeData
{
    QuestionType QuestionType { get; }
}

readonly record struct QuestionDress(string Header, Picture? Icon, SKColor Color)
{
    /// Nothing for a record of an unknown kind.
    public static QuestionDress? Of(IQuestionTypeData? typeData, WendlowCityQuestionDifficulty difficulty, CityConfig? city = null) => typeData switch
    {
        QuestionTypeData plain => new("", plain.Icon, plain.Color),
        CityQuestionTypeData ofCity => new(city?.CityName ?? "", ofCity.Icon, ofCity.GetColor(difficulty)),
        JobQuestionTypeData job => new(job.Name, job.Icon, job.Color),
        _ => null,
    };
}
