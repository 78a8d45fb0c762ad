namespace Wendlow;

/// Where the question's card lies on the screen.
public sealed class QuestionCardView : AnimationView;
