namespace Wendlow;

/// A frame round the page of any team.
public sealed class TeamMembersPopupView : DOTweenViewPopupAnimation
{
    public TeamMembersPopupView()
    {
        Content.Add(GoneNotice);
        Popup = new(Terms.Get("Teams/Info")) { Broad = 1960, Children = [new Hollow { Padding = new(0, Gaps.S), Children = [Content] }] };
    }

    public Node2D Content { get; } = new Pane(1360, lowHeight: 940);

    public Node2D GoneNotice { get; } = new Card
    {
        Active = false,
        Anchor = Anchor.Center,
        Children = [new Emptiness(Picture.Shipped("seat"), Terms.Get("Teams/Gone"), Terms.Get("Teams/GoneHint")) { Width = 640 }],
    };

    public Button CloseButton => Popup.Close;
}
