namespace Wendlow;

/// Tells what a row of right answers is.
public sealed class QuestionStreakView : AnimationView
{
    readonly Popup _popup;

    public QuestionStreakView() =>
        _popup = AddPopup(new(Terms.Get("QuestionStreak/Title")) { Children = [new Explanation(Icons.Streak, Terms.Get("QuestionStreak/Text"))] });

    public Button BackButton => _popup.Close;
}
