/*
 * Tries the sound language from both sides: lines that can be read go through Score, whose notes
 * are compared as text, and slips go through Studio.Record, whose Fault must name the sound and
 * the slip.
 */
using Workshop;

namespace Tests;

/// The small language in which sounds are written.
public sealed class ScoreTests
{
    [Theory]
    [InlineData("bell: a4", "0-0.5 440>440")]
    [InlineData("bell .5: a4:2 - a5", "0-1 440>440, 1.5-2 880>880")]
    [InlineData("bell: a3+a4 a4>a5:.5", "0-0.5 220>220, 0-0.5 440>440, 0.5-0.75 440>880")]
    [InlineData("bell: ((a4)*2 -)*2", "0-0.5 440>440, 0.5-1 440>440, 1.5-2 440>440, 2-2.5 440>440")]
    [InlineData("bell: g#4 ab4", "0-0.5 415>415, 0.5-1 415>415")]
    public void Notes_follow_each_other(string line, string played)
    {
        // The .5 is the length of a plain note, so in "bell .5: a4:2 - a5" the first note lasts 2
        // × .5 = 1, the rest runs to 1.5 and a5 ends at 2.
        var notes = new Score(line, .5).Notes.Select(it => FormattableString.Invariant($"{it.Start}-{it.Start + it.Length} {it.From:0}>{it.To:0}"));

        Assert.Equal(played, string.Join(", ", notes));
    }

    [Theory]
    [InlineData("a4 b4", "\"a4 b4\" does not begin with an instrument and a colon")]
    [InlineData("bell: a4 h4", "\"h4\" is no tone")]
    [InlineData("kazoo: a4", "there is no instrument \"kazoo\"")]
    public void A_slip_names_the_sound(string line, string fault)
    {
        var recipe = new SoundRecipe("Click", "effects", [line]);

        Assert.Equal($"content/sounds, \"Click\": {fault}.", Assert.Throws<Fault>(() => Studio.Record(recipe)).Message);
    }
}
