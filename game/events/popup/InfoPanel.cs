namespace Wendlow;

/// The rules of an event, laid over its card.
public sealed class InfoPanel : Card
{
    readonly Node2D _below, _beside;

    public InfoPanel(params IReadOnlyList<(Picture Icon, string Term)> rules) : base(Gaps.M)
    {
        Justify = Align.Center;
        Tone = Hues.Sand;
        Solid = true;
        Active = false;
        Add(_below = new RuleList(rules));
        Add(_beside = new Grid { Columns = rules.Count, Gap = new(Gaps.L), Padding = new(0, Gaps.M, 0, 0), Children = [.. rules.Select(Pillar)] });
        Add(new Row { Justify = Align.Center, Children = [CloseButton] });
        CloseButton.Clicked += Hide;
    }

    public PushButton CloseButton { get; } = new(Terms.Get("Okay"), Hues.Info) { Height = Sizes.SmallButton, MinWidth = 600 };

    public void Show() => Active = true;

    public void Hide() => Active = false;

    /// In a wide window they cover the card, which grows with them. Their first line must not touch the ribbon.
    protected override void FitWindow()
    {
        const float BelowRibbon = 28;
        var side = Canvas.Wide ? Gaps.L : Gaps.M;
        Anchor = Canvas.Wide ? Anchor.Fill : Anchor.FillAcross;
        Margins = Canvas.Wide ? new(Gaps.M, BelowRibbon, Gaps.M, Gaps.M) : new(Gaps.M, 0);
        Offset = new(0, Canvas.Wide ? 0 : -BelowRibbon);
        Padding = new(side, Padding.Top, side, Padding.Bottom);
        Free = !Canvas.Wide;
        CloseButton.Grow = Canvas.Wide ? 0 : 1;
        _below.Active = !Canvas.Wide;
        _beside.Active = Canvas.Wide;
    }

    /// A popup that opens again does not bring its rules back.
    protected override void Disappeared() => Hide();

    static Column Pillar((Picture Icon, string Term) rule) => new(Gaps.M)
    {
        Align = Align.Center,
        Children =
        [
            new Image(rule.Icon) { Size = new(200), Fit = Fit.Inside, DieCut = true },
            new Label { Text = Terms.Get(rule.Term), Style = Fonts.Heading, Wrap = true, Align = Align.Center },
        ],
    };
}
