namespace Wendlow;

/// All countries, each with its flag.
public sealed class SelectCountryView : AnimationView
{
    public SelectCountryView() => CloseButton = AddPopup(new(Terms.Get("Country"))
    {
        Broad = Sizes.BroadPopup,
        Children = [new Pane(1300, lowHeight: 1020) { Children = [ScrollerFlagSelection] }],
    }).Close;

    public Button CloseButton { get; }
    public ScrollerFlagSelection ScrollerFlagSelection { get; } = new() { Gap = Gaps.XS, Least = 500 };
}
