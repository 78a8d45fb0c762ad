/*
 * Dresses a job question from the job's own config, so neither the city nor the difficulty changes
 * anything.
 */
namespace Wendlow;

/// Bears the name of the job.
public sealed record JobQuestionTypeData(JobItemConfig Job) : IQuestionTypeData
{
    public QuestionType QuestionType => QuestionType.JobQuestion;

    public string GetTitle(CityConfig city) => Job.GetItemVisualConfig("")!.GetName(1);

    public SKColor GetColor(WendlowCityQuestionDifficulty difficulty) => Hues.Gold;
}
