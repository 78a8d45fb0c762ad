/*
 * Takes a job question's picture and name from the job's "Default" visuals at each reading;
 * without visuals they are null and empty.
 */
namespace Wendlow;

/// Bears the name and the picture of a job.
public sealed record JobQuestionTypeData(JobItemConfig JobItemConfig, SKColor Color) : IQuestionTypeData
{
    public static readonly SKColor Gold = new(231, 180, 0);

    public QuestionType QuestionType => QuestionType.JobQuestion;
    public JobItemVisuals? JobItemVisuals => (JobItemVisuals?)JobItemConfig.GetItemVisualConfig("Default");
    public Picture? Icon => JobItemVisuals?.Icon;
    public string Name => JobItemVisuals?.SingularName ?? "";
}
