namespace Wendlow;

/// A frame round the page of any team.
public sealed class TeamMembersPopupView : DOTweenViewPopupAnimation
{
    public TeamMembersPopupView() =>
        Popup = new(Terms.Get("Teams/Info")) { Children = [new Hollow { Tone = Hues.Info, Padding = new(0, Gaps.S), Children = [Content] }] };

    public Node2D Content { get; } = new() { Height = 1360 };
    public Button CloseButton => Popup.Close;
}
