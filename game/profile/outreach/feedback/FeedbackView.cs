namespace Wendlow;

/// Room for a few lines to the makers, and their thanks.
public sealed class FeedbackView : DOTweenViewPopupAnimation
{
    public FeedbackView()
    {
        var question = new Label { Text = Terms.Get("Feedback/Question"), Style = Fonts.Label, Wrap = true, Align = Align.Center };
        var form = new Column(Gaps.M) { Children = [question, Feedback, SendButton] };
        var thanks = new Explanation(Picture.Shipped("love-letter"), Terms.Get("Feedback/Thanks")) { Active = false };
        FeedbackSentStateChanger = new(new SetEnabledStateSwitcher(form, true, false), new SetEnabledStateSwitcher(thanks, false, true));
        Popup = new(Terms.Get("Feedback/Title")) { Children = [form, thanks] };
    }

    public Field Feedback { get; } = new(Terms.Get("Feedback/Hint"), rows: 8) { Lines = true, MaxLength = 1000 };

    /// The form comes between two rolls: the key that rolls must neither send it nor write in it.
    public PushButton SendButton { get; } = new(Terms.Get("Feedback/Send")) { Spends = true };

    public Button CloseButton => Popup.Close;
    public BoolStateChanger FeedbackSentStateChanger { get; }
}
