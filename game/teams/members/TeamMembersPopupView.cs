namespace Wendlow;

/// A frame round the page of any team.
public sealed class TeamMembersPopupView : DOTweenViewPopupAnimation
{
    readonly Hollow _frame;
    readonly Emptiness _gone = new(Picture.Shipped("seat"), Terms.Get("Teams/Gone"), Terms.Get("Teams/GoneHint")) { Active = false };

    public TeamMembersPopupView()
    {
        _frame = new() { Padding = new(0, Gaps.S), Children = [Content] };
        Popup = new(Terms.Get("Teams/Info")) { Broad = Sizes.BroadPopup, Children = [_frame, _gone] };
    }

    public Node2D Content { get; } = new Pane(1360, lowHeight: 940);
    public Button CloseButton => Popup.Close;

    public void ShowGone(bool gone)
    {
        _gone.Active = gone;
        _frame.Active = !gone;
    }
}
