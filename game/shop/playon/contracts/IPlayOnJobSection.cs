namespace Wendlow;

/// A section that shows how far she has come in a job.
public interface IPlayOnJobSection
{
    /// `jobImage` is the popup's, for a picture of the workplace.
    void ConfigureJob(JobPlayOnSectionData data, Image? jobImage);
}

/// The question is the one that would come next, and `JobImage` its picture. `Progress` counts steps.
public readonly record struct JobPlayOnSectionData(Economy? Economy, JobItemConfig? JobItemConfig, WendlowQuestion? Question,
    IEconomyItem? QuestionReward, IQuestionTypeData? QuestionTypeData, int? Progress, Picture? JobImage)
{
    public bool HasAny => this != default;
}
