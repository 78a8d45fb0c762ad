namespace Wendlow;

/// The rules of an event, laid over its card.
public sealed class InfoPanel : Card
{
    public InfoPanel(params IReadOnlyList<(Picture Icon, string Term)> rules) : base(Gaps.M)
    {
        Anchor = Anchor.FillAcross;
        Margins = new(Gaps.M, 0);
        // On a low card its first line would touch the ribbon.
        Offset = new(0, -28);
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

    /// A popup that opens again does not bring its rules back.
    protected override void Disappeared() => Hide();
}
