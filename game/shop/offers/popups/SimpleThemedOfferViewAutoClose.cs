namespace Wendlow;

/// A themed popup that says in how many seconds it closes.
public sealed class SimpleThemedOfferViewAutoClose : SimpleThemedShopView
{
    public SimpleThemedOfferViewAutoClose(ItemVisualsHandle cells) : base(cells)
    {
        Facts.Active = false;
        var caption = new Label { Text = Terms.Get("Offer/ClosesIn"), Style = Fonts.Label };
        Body.Add(new Row(Gaps.S) { Justify = Align.Center, Children = [caption, AutoCloseTimerText] });
    }

    public Label AutoCloseTimerText { get; } = new() { Style = Fonts.Heading, Width = 48 };
}
