namespace Wendlow;

/// How many answers there are: four, or only "true" and "false".
public enum QuestionVariant
{
    Default = 1,
    TrueFalse = 2,
}
