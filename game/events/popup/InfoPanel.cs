namespace Wendlow;

/// The rules of an event, laid over its card.
public sealed class InfoPanel : Card
{
    public InfoPanel(params IReadOnlyList<(Picture Icon, string Term)> rules) : base(Gaps.M)
    {
        Justify = Align.Center;
        Tone = Hues.Sand;
        Free = true;
        Solid = true;
        Active = false;
        Add(new RuleList(rules));
        Add(CloseButton).Clicked += Hide;
    }

    public PushButton CloseButton { get; } = new(Terms.Get("Okay"), Hues.Info) { Height = Sizes.SmallButton };

    public void Show() => Active = true;

    public void Hide() => Active = false;

    /// A low card has more beside the rules than they would cover. Their first line must not touch the ribbon.
    protected override void FitWindow()
    {
        const float BelowRibbon = 28;
        var side = Canvas.Wide ? 360 : Gaps.M;
        Anchor = Canvas.Wide ? Anchor.Fill : Anchor.FillAcross;
        Margins = Canvas.Wide ? new(Gaps.M, BelowRibbon, Gaps.M, Gaps.M) : new(Gaps.M, 0);
        Offset = new(0, Canvas.Wide ? 0 : -BelowRibbon);
        Padding = new(side, Padding.Top, side, Padding.Bottom);
    }

    /// A popup that opens again does not bring its rules back.
    protected override void Disappeared() => Hide();
}
