namespace Wendlow;

/// A frame round the page of any team.
public sealed class TeamMembersPopupView : DOTweenViewPopupAnimation
{
    public TeamMembersPopupView() => Popup = new(Terms.Get("Teams/Info")) { Children = [Content] };

    public Node2D Content { get; } = new RoundedImage { Height = 1380, CornerRadius = 36, Color = Hues.Info };
    public Button CloseButton => Popup.Close;
}
