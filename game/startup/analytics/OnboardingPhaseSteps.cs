namespace Wendlow;

/// What a new player does for the first time. Names and numbers go to the statistics.
public enum OnboardingPhaseSteps
{
    BeginLoading,
    PassLoading,
    FirstRoll,
    QuestionAnswer,
    ShowHelpLocalTab,
    HelpLocal,
    ShowExperienceView,
    CloseExperienceView,
    HelpSecondLocal,
    VisitLandmark,
    CompletedLandmark,
    JobQuestion,
    JobCompleted,
    SwitchBackToBoard,
}
