namespace Wendlow;

/// Whoever keeps statistics of the answers.
public interface IQuestionViewControllerTrackingListener
{
    /// `jobId` is −1 without a job. `answer` is 1 for the right one, 2 to 4 for the wrong ones.
    void OnQuestionAnswered(QuestionType questionType, long questionId, long jobId, int answer);
}
