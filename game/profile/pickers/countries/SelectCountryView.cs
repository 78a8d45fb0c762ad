namespace Wendlow;

/// All countries, each with its flag.
public sealed class SelectCountryView : AnimationView
{
    public SelectCountryView() => CloseButton = AddPopup(new(Terms.Get("Country")) { Children = [ScrollerFlagSelection] }).Close;

    public Button CloseButton { get; }
    public ScrollerFlagSelection ScrollerFlagSelection { get; } = new() { Height = 1300, Gap = Gaps.XS };
}
