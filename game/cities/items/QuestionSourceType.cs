namespace Wendlow;

/// Where the questions of a job or a landmark come from.
public enum QuestionSourceType
{
    Job,
    Category,
}
