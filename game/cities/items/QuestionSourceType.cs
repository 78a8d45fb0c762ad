namespace Wendlow;

/// Where the questions of a job come from.
public enum QuestionSourceType
{
    Job,
    Category,
}
