namespace Wendlow;

/// Tells the player that she has been everywhere. In play `EndStateView` does that.
public sealed class EndOfJourneyView : DOTweenViewPopupAnimation
{
    public EndOfJourneyView()
    {
        Popup = new(Terms.Get("JourneyEnd/Title"))
        {
            Children = [new Explanation(Picture.Shipped("globe-showing-europe-africa"), Terms.Get("JourneyEnd/Message")), ContinueButton],
        };
        Popup.Close.Active = false;
    }

    public Button ContinueButton { get; } = new PushButton(Terms.Get("JourneyEnd/Continue")) { Width = Sizes.ButtonWidth };
}
