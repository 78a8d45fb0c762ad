/*
 * Reads one line into notes that are timed from zero. The constructor takes off the head, `Unfold`
 * writes the repeats out as plain words, and each word then adds its notes and moves the time on.
 * What cannot be read throws a `FormatException`, which `Studio.Play` reports with the name of the
 * sound.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Workshop;

/// One line of a recipe: an instrument, how loud it plays, and what.
/// "bell .5: c5 - e5+g5:2 c4>c5 (a4 b4)*3" is a tone, a rest, two tones together for two beats, a glide, and two tones played three times.
sealed partial class Score
{
    readonly List<Note> _notes = [];

    public Score(string line, double beat)
    {
        var head = Head.Match(line);
        if (!head.Success)
            throw new FormatException($"\"{line}\" does not begin with an instrument and a colon");
        Instrument = head.Groups["instrument"].Value;
        Level = head.Groups["level"].Success ? Number(head.Groups["level"].Value) : 1;
        double time = 0;
        foreach (var word in Unfold(line[head.Length..]).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // With a beat of .1, "e5+g5:2" lasts .2 seconds; a word without a colon lasts one
            // beat.
            var (tones, length) = word.Split(':') is [var before, var beats] ? (before, Number(beats) * beat) : (word, beat);
            if (tones != "-")
                foreach (var tone in tones.Split('+'))
                    _notes.Add(tone.Split('>') is [var from, var to] ? new(time, length, Pitch(from), Pitch(to)) : new(time, length, Pitch(tone), Pitch(tone)));
            // Rests move the time on too, while tones joined by "+" share one start.
            time += length;
        }
        Length = time;
    }

    public string Instrument { get; }
    public double Level { get; }
    public double Length { get; }
    public IReadOnlyList<Note> Notes => _notes;

    static string Unfold(string text)
    {
        // The pattern allows no brackets inside, so the innermost group unfolds first and nested
        // ones follow in later rounds.
        while (Repeated.Match(text) is { Success: true } group)
        {
            var again = Enumerable.Repeat(group.Groups[1].Value, int.Parse(group.Groups[2].Value));
            text = text[..group.Index] + string.Join(' ', again) + text[(group.Index + group.Length)..];
        }
        return text;
    }

    static double Pitch(string name)
    {
        var tone = Tone.Match(name);
        if (!tone.Success)
            throw new FormatException($"\"{name}\" is no tone");
        // Each gap stands for a black key.
        int step = "c d ef g a b".IndexOf(tone.Groups[1].Value[0]) + tone.Groups[2].Value switch { "#" => 1, "b" => -1, _ => 0 };
        // Counts half tones from a4 at 440 Hz: c5 is (0 - 9) / 12 + 5 - 4 = .25 octaves above it,
        // about 523 Hz.
        return 440 * Math.Pow(2, (step - 9) / 12.0 + int.Parse(tone.Groups[3].Value) - 4);
    }

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^(?<instrument>[a-z]+)( (?<level>[\d.]+))?:")] private static partial Regex Head { get; }
    [GeneratedRegex(@"\(([^()]*)\)\*(\d+)")] private static partial Regex Repeated { get; }
    [GeneratedRegex(@"^([a-g])([#b]?)(\d)$")] private static partial Regex Tone { get; }
}
