namespace Vistrel;

/// Asks for consent to the privacy policy, and leads to its text.
public sealed class PrivacyPolicyView : StockDialogView
{
    public PrivacyPolicyView(bool canDecline = true)
    {
        var answers = new Row(Gaps.M);
        if (canDecline)
            CancelButton = answers.Add(new PushButton(Terms.Get("Privacy/Decline"), Hues.Paper) { Grow = 1 });
        answers.Add(AcceptButton);
        var message = new Label { Text = Terms.Get("Privacy/Message"), Style = Fonts.Label, Wrap = true, Align = Align.Center };
        Popup = new(Terms.Get("Privacy/Title")) { Children = [message, ReadMoreButton, answers] };
        Popup.Close.Active = false;
    }

    public PushButton AcceptButton { get; } = new(Terms.Get("Privacy/Accept")) { Grow = 1 };
    public PushButton? CancelButton { get; }
    public PushButton ReadMoreButton { get; } = new(Terms.Get("Privacy/ReadMore"), Hues.Info) { Height = Sizes.SmallButton };
}
