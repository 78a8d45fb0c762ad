/*
 * Makes the list of rank definitions out of a table of icons and colours, drawing a shield for
 * each. A level is an index into that list.
 */
namespace Wendlow;

/// The ten ranks from paper to legend, each a thing on a shield of its colour.
public static class LeagueRanks
{
    const int Side = 256;

    /// <summary>
    /// The order is the ranking. The entry at index 2, the rock, gets number 3 and the name key
    /// ending in Division3, so a new entry in between renumbers those after it.
    /// </summary>
    static readonly (string Icon, SKColor Tone)[] Looks =
    [
        ("scroll", Hues.Board), ("wood", Hues.Go), ("rock", Hues.Common), ("bell", Hues.Title), ("amphora", Hues.Play.Deep(0.85f)),
        ("spoon", Hues.Off), ("coin", Hues.Gold), ("ring", Hues.Mythic), ("large-blue-diamond", Hues.Info), ("trophy", Hues.Event),
    ];

    public static IReadOnlyList<TrailmoorLeagueRankDefinition> All() =>
    [
        .. Looks.Select((look, i) =>
            new TrailmoorLeagueRankDefinition($"{i + 1}", $"TrailmoorLeague/Division{i + 1}", Picture.Shipped(look.Icon), Shield(look.Tone))),
    ];

    static Picture Shield(SKColor tone) => Picture.Drawn(Side, Side, canvas =>
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(128, 20);
        builder.QuadTo(172, 44, 226, 44);
        builder.CubicTo(232, 150, 200, 204, 128, 238);
        builder.CubicTo(56, 204, 24, 150, 30, 44);
        builder.QuadTo(84, 44, 128, 20);
        builder.Close();
        using var outline = builder.Detach();
        // Half of the 32 lies outside the edge and the fill hides the rest. The dark line drawn
        // last takes 7 of those 16, which leaves a white rim of 9.
        canvas.DrawPath(outline, Brush.Line(SKColors.White, 32));
        canvas.DrawPath(outline, Brush.Fill(tone));
        canvas.Save();
        canvas.ClipRect(new(0, 0, Side / 2f, Side));
        canvas.DrawPath(outline, Brush.Fill(tone.Pale(0.25f)));
        // Lifts the clip to the left half, or the dark outline would be drawn on that side only.
        canvas.Restore();
        canvas.DrawPath(outline, Brush.Line(tone.Deep(), 14));
    });
}
