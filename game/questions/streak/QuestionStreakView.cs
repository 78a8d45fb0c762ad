namespace Wendlow;

/// Tells what a row of right answers is.
public sealed class QuestionStreakView : AnimationView
{
    readonly Popup _popup = new(Terms.Get("QuestionStreak/Title")) { Children = [new Explanation(Icons.Streak, Terms.Get("QuestionStreak/Text"))] };

    public QuestionStreakView()
    {
        Children = [_popup];
        ShowClip = _popup.Opening;
        HideClip = _popup.Closing;
    }

    public override bool IsPopup => true;
    public Button BackButton => _popup.Close;
}
