namespace Wendlow;

/// How the travel pass works, on one page.
public sealed class PassOnboardingView : AnimationView
{
    readonly Popup _popup;

    public PassOnboardingView() => _popup = AddPopup(new Popup(Terms.Get("Passes/HowTitle"))
    {
        Children =
        [
            Step(Picture.Shipped("chequered-flag"), "Passes/HowToLay"),
            Step(Icons.TravelPass, "Passes/HowToCollect"),
            Step(Icons.Gift, "Passes/HowToClaim"),
            Step(Icons.GoldPass, "Passes/HowToUpgrade"),
        ],
    });

    public Button BackButton => _popup.Close;

    static Hollow Step(Picture icon, string term)
    {
        var text = new Label { Text = Terms.Get(term), Style = Fonts.Body, Wrap = true, Grow = 1 };
        return new() { Padding = Gaps.M, Children = [new Row(Gaps.M) { Align = Align.Center, Children = [new Image(icon) { Size = new(128) }, text] }] };
    }
}
