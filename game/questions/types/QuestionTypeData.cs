namespace Wendlow;

/// Looks the same at every difficulty.
public sealed record QuestionTypeData(QuestionType QuestionType, Picture Icon, SKColor Color) : IQuestionTypeData;
