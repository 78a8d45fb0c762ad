namespace Wendlow;

/// What teams are good for, and when they open.
public sealed class TeamsLockedView : View
{
    readonly Node2D[] _posters =
    [
        Poster(Picture.Shipped("speech-balloon"), "Teams/ChatTab", Hues.Info),
        Poster(Icons.Dice, "Chat/GiftsTitle", Hues.Gold),
        Poster(Picture.Shipped("rocket"), "StarDestinations/Title", Hues.Event),
    ];

    public TeamsLockedView()
    {
        var words = new Card
        {
            Width = 900,
            Align = Align.Center,
            Justify = Align.Center,
            Padding = new(Gaps.L, Gaps.L, Gaps.L, Gaps.L + Gaps.M),
            Children = [new Emptiness(Icons.Team, Terms.Get("Teams/LockedTitle"), Terms.Get("Teams/LockedHint")), UnlockText],
        };
        Children =
        [
            new Row(Gaps.M)
            {
                Anchor = Anchor.FillAcross,
                Margins = new(Gaps.L, 0),
                Justify = Align.Center,
                Align = Align.Stretch,
                Children = [words, .. _posters],
            },
        ];
    }

    public Label UnlockText { get; } = new() { Style = Fonts.Label, Align = Align.Center, Wrap = true };

    protected override void FitWindow()
    {
        foreach (var poster in _posters)
            poster.Active = Canvas.Wide;
    }

    static Card Poster(Picture picture, string term, SKColor tone) => new(Gaps.M)
    {
        Grow = 1,
        MinHeight = 760,
        Children =
        [
            new Hollow
            {
                Grow = 1,
                Tone = tone.Pale(0.6f),
                Justify = Align.Center,
                Children = [new Image(picture) { Height = 280, Fit = Fit.Inside, DieCut = true, Solid = false }],
            },
            new Label { Text = Terms.Get(term), Style = Fonts.Label, Height = 108, Align = Align.Center, Wrap = true },
        ],
    };
}
