namespace Wendlow;

/// What is at stake, and which job it is; below it the ways to go on.
public sealed class PlayOnView : SectionPopupView
{
    /// The name of the section that shows what is at stake.
    public const string StakeSection = "PlayOnStake";

    public PlayOnView(ItemVisualsHandle visuals)
    {
        var stake = new Column { Padding = Gaps.M };
        var stage = new Node2D { Children = [new Hollow(), stake, BackgroundImage] };
        var giveUp = Note("PlayOn/GiveUp", Fonts.Small);
        var lost = Note("PlayOn/PointsAtStake", Fonts.Body);
        PlayOnEventCurrencyView = new(visuals);
        TypedViewContainers = [new(StakeSection, stake)];
        ExpandedStateChanger = new(new SetEnabledStateSwitcher(giveUp, false, true));
        EventExpandedStateChanger = new(new SetEnabledStateSwitcher(lost, false, true));
        var points = new Row(Gaps.S) { Justify = Align.Center, Children = [lost, PlayOnEventCurrencyView] };

        // It grows downwards only, so that the close button is still under the pointer for the second press.
        Popup = new(Terms.Get("PlayOn/Title")) { Children = [stage, ViewContainer, points, giveUp] };
        Popup.Card.Pivot = new(0.5f, 1);
        Popup.Card.Offset = new(0, 620);
        Add(LoadingContent);
    }

    public BoolStateChanger ExpandedStateChanger { get; }
    public BoolStateChanger EventExpandedStateChanger { get; }

    public Image BackgroundImage { get; } =
        new() { Solid = false, DieCut = true, Free = true, Anchor = Anchor.TopLeft, Offset = new(Gaps.S, -Gaps.S), Size = new(150), Angle = 12 };

    public PlayOnEventCurrencyView PlayOnEventCurrencyView { get; }
    public Node2D LoadingContent { get; } = new LoadingCover();

    static Label Note(string term, TextStyle style) => new() { Text = Terms.Get(term), Style = style, Align = Align.Center, Active = false };
}
