namespace Wendlow;

/// What teams are good for, and when they open.
public sealed class TeamsLockedView : View
{
    public TeamsLockedView() => Children =
    [
        new Card
        {
            Anchor = Anchor.Center,
            Width = 900,
            Align = Align.Center,
            Padding = new(Gaps.L, Gaps.L, Gaps.L, Gaps.L + Gaps.M),
            Children = [new Emptiness(Icons.Team, Terms.Get("Teams/LockedTitle"), Terms.Get("Teams/LockedHint")), UnlockText],
        },
    ];

    public Label UnlockText { get; } = new() { Style = Fonts.Label, Align = Align.Center, Wrap = true };
}
