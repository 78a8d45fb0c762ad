namespace Wendlow;

/// The card of a row in a ranking: the place at the left, the score at the right, and between them whose they are.
public sealed class StandingsCard : Card
{
    public const float PictureSize = 92;

    public StandingsCard(params IReadOnlyList<Node> between)
    {
        Anchor = Anchor.Fill;
        Radius = Radii.Cell;
        Padding = new(Gaps.S, 10, Gaps.M, 18);
        Place = new() { Size = new(80), Children = [Medal, PlaceText] };
        Score = new(Gaps.XS) { MinWidth = 150, Justify = Align.End, Children = [ScoreIcon, ScoreText] };
        Contents = Add(new Row(Gaps.S) { Grow = 1, Children = [Place, .. between, Score] });
    }

    /// The first place first. They bear no number: that of the place is written on them.
    public static IReadOnlyList<Picture> Medals => [.. new[] { "gold", "silver", "bronze" }.Select(metal => Picture.Shipped("art:medal-" + metal))];

    public Image Medal { get; } = new() { Anchor = Anchor.Fill, Fit = Fit.Inside, Solid = false, Active = false };
    public Label PlaceText { get; } = new() { Anchor = Anchor.Fill, Style = Fonts.Heading, Align = Align.Center };
    public Image ScoreIcon { get; } = new(Icons.EventScore) { Size = new(Sizes.InlineIcon), Solid = false };
    public Label ScoreText { get; } = new() { Style = Fonts.Number };
    public Row Score { get; }
    public Node2D Place { get; }
    public Row Contents { get; }

    public static SKColor ToneOf(bool hers) => hers ? Hues.Gold.Pale(0.5f) : Hues.Paper;
}
