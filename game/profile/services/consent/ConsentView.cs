namespace Wendlow;

/// What the game would like to count: first in short, then with a switch for each purpose.
public sealed class ConsentView : DOTweenViewPopupAnimation
{
    public ConsentView()
    {
        var message = new Label { Text = Terms.Get("Consent/Message"), Style = Fonts.Body, Wrap = true, Align = Align.Center };
        var brief = new Column(Gaps.M) { Children = [AcceptButton, new Row(Gaps.S) { Children = [DeclineButton, ChooseButton] }] };
        var details = new Column(Gaps.M)
        {
            Active = false,
            Children = [Purpose("Consent/Statistics", StatisticsToggle), Purpose("Consent/Attribution", AttributionToggle), SaveButton],
        };
        DetailedStateChanger = new(new SetEnabledStateSwitcher(brief, true, false), new SetEnabledStateSwitcher(details, false, true));
        Popup = new(Terms.Get("Consent/Title")) { Close = { Active = false }, Children = [message, brief, details] };
    }

    // The question comes unasked, while she may still be clicking on what was there before.

    public PushButton AcceptButton { get; } = new(Terms.Get("Consent/Accept")) { Rests = true };
    public PushButton DeclineButton { get; } = new(Terms.Get("Consent/Decline"), Hues.Paper) { Height = Sizes.SmallButton, Grow = 1, Rests = true };
    public PushButton ChooseButton { get; } = new(Terms.Get("Consent/Choose"), Hues.Paper) { Height = Sizes.SmallButton, Grow = 1 };

    /// It comes under a pointer that has just clicked on "choose".
    public PushButton SaveButton { get; } = new(Terms.Get("Consent/Save")) { Spends = true };

    public AnimatedToggle StatisticsToggle { get; } = new();
    public AnimatedToggle AttributionToggle { get; } = new();
    public Button CloseButton => Popup.Close;
    public BoolStateChanger DetailedStateChanger { get; }

    static Row Purpose(string term, Toggle toggle)
    {
        var name = new Label { Text = Terms.Get(term), Style = Fonts.Label };
        var hint = new Label { Text = Terms.Get(term + "Hint"), Style = Fonts.Small, Wrap = true };
        return new(Gaps.M) { Children = [new Column { Grow = 1, Children = [name, hint] }, toggle] };
    }
}
