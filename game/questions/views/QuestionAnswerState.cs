namespace Wendlow;

/// What the player sees of an answer.
public enum QuestionAnswerState
{
    Default,
    Correct,
    Incorrect,

    /// Stands back behind the answers that count now.
    Disabled,

    /// Taken away by a shield or another booster.
    Hidden,
}
