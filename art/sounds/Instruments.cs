/*
 * Turns one note into a new array of samples at the given rate. `Play` picks the recipe by name:
 * `Struck` adds up fading sines, `Blown` holds a tone with overtones, and the noises send `Hiss`
 * through a `Filter`. `Water` and `Bird` lay many tiny `Struck` sounds into one array with `Mix`,
 * while `Steady` wraps the players whose ends have to overlap in a loop. The random parts share
 * `chance`, so both its seed and the order of the calls decide what comes out.
 */
namespace Workshop;

/// Everything that can play a note: struck, plucked, blown, and the noises of a board game.
sealed class Instruments(int rate, Random chance)
{
    /// A sine tone of a struck thing: its pitch as a multiple of the note's, its level, and the seconds in which it fades to a third.
    /// After seven times that it is silent.
    readonly record struct Partial(double Ratio, double Level, double Ring);

    /// <summary>
    /// The samples begin with the note itself; placing them at `Start` is left to the caller. They
    /// may outlast `Length`, as a bell rings on for as long as its partials do. An unknown name
    /// throws a `FormatException`, which `Studio.Play` turns into a `Fault` that names the sound.
    /// </summary>
    public float[] Play(string instrument, Note note) => instrument switch
    {
        "marimba" => Struck(note, .003, [new(1, 1, Ring(note, .2)), new(3.93, .22, .05), new(9.6, .05, .02)]),
        "bell" => Struck(note, .004, [new(1, 1, Ring(note, .34)), new(2, .3, .2), new(3.01, .12, .12), new(5.42, .05, .05)]),
        "chime" => Struck(note, .012, [new(1, 1, .6), new(2, .35, .4), new(3, .12, .2)]),
        "coin" => Struck(note, .002, [new(1, .9, .16), new(1.506, .6, .13), new(2.74, .25, .07), new(4.1, .1, .04)]),
        "pluck" => Struck(note, .003, [.. Enumerable.Range(1, 8).Select(n => String(note, n))]),
        "bass" => Struck(note, .008, [new(1, 1, .32), new(2, .4, .2), new(3, .12, .1)]),
        "wood" => Struck(Near(note), .0015, [new(1, 1, .028), new(2.43, .55, .018), new(4.2, .3, .01), new(7.1, .12, .006)]),
        "drum" => Struck(note with { Length = .09, To = note.From * .45 }, .004, [new(1, 1, .1), new(1.6, .2, .05)]),
        "pop" => Struck(note, .006, [new(1, 1, note.Length * .3), new(2, .12, note.Length * .15)]),
        "flute" => Blown(note, .05, .09, [1, .22, .07, .02], breath: .02),
        "horn" => Blown(note, .045, .12, [1, .62, .42, .26, .15, .08, .04], breath: .004),
        "pad" => Blown(note, .35, .7, [1, .35, .14, .05], breath: 0),
        "reed" => Blown(note, .03, .07, [1, .5, .42, .2, .16, .08, .05], breath: .003, apart: .0034),
        "motor" => Steady(note, Motor),
        "air" => Noise(note, 1.6, time => Math.Pow(Math.Sin(Math.PI * time / note.Length), 2), note.Length),
        "brush" => Noise(note, 1.1, time => Math.Min(time / .004, 1) * Math.Exp(-time / .028), .2),
        "burst" => Noise(note, .8, time => Math.Min(time / .003, 1) * Math.Exp(-time / (note.Length * .3)), note.Length * 1.8),
        "wind" => Steady(note, Wind),
        "water" => Steady(note, Water),
        "crowd" => Steady(note, Crowd),
        "bird" => Bird(note),
        "voice" => Voice(note),
        _ => throw new FormatException($"there is no instrument \"{instrument}\""),
    };

    /// High notes ring shorter than low ones.
    static double Ring(Note note, double seconds) => seconds * Math.Pow(440 / note.From, .4);

    /// Nothing of wood falls twice in the same way.
    Note Near(Note note)
    {
        // Between .94 and 1.06 of the pitch, so 440 becomes something from 413.6 to 466.4. Setting
        // both ends alike also drops any glide.
        double pitch = note.From * (.94 + .12 * chance.NextDouble());
        return note with { From = pitch, To = pitch };
    }

    /// Overtones of a string lie a little too high and fade first.
    static Partial String(Note note, int n) => new(n * (1 + n * n * .0002), 1 / Math.Pow(n, 1.5), Ring(note, .34) / (.6 + .4 * n));

    /// <summary>
    /// The note's length matters here only for the speed of a glide. How long it sounds follows
    /// from the longest `Ring`.
    /// </summary>
    float[] Struck(Note note, double attack, Partial[] partials)
    {
        // After seven times its ring a partial is down to e^-7, about a thousandth, so the cut at
        // the end is not heard.
        var sound = Silence(partials.Max(it => it.Ring) * 7 + attack);
        foreach (var partial in partials)
        {
            // Tones above half the rate would fold back as wrong, lower ones, so they are left out
            // with some margin. At 22050 the limit is 9922 Hz, and a marimba loses its 9.6 partial
            // from about 1034 Hz upwards.
            if (note.From * partial.Ratio > rate * .45)
                continue;
            // `fade` is the factor for one sample: multiplied over `Ring` seconds it gives 1/e,
            // about .37. `turn` counts whole swings.
            double turn = 0, level = partial.Level, fade = Math.Exp(-1 / (partial.Ring * rate));
            for (var i = 0; i < sound.Length && level > 1e-5; i++, level *= fade)
            {
                double time = (double)i / rate;
                // The swings are summed step by step because the pitch may glide. Pitch times time
                // would give a wrong pitch while it moves.
                turn += note.PitchAt(time) * partial.Ratio / rate;
                sound[i] += (float)(Math.Sin(Math.Tau * turn) * level * Ease(time / attack));
            }
        }
        return sound;
    }

    /// Holds its tone for the length of the note. It grows brighter as it swells and duller as it fades, and long ones begin to sway.
    float[] Blown(Note note, double attack, double release, double[] overtones, double breath, double apart = .0016)
    {
        var sound = Silence(note.Length + release);
        var air = new Filter();
        // Two voices, one a little flat and one a little sharp, beat against each other. At 440 Hz
        // and .0016 they lie 1.4 Hz apart. Each counts half in the sum.
        foreach (double beside in (double[])[-apart, apart])
        {
            double turn = chance.NextDouble();
            for (var i = 0; i < sound.Length; i++)
            {
                double time = (double)i / rate, pitch = note.PitchAt(time);
                // Rises during `attack`, and falls from the end of the note to the end of
                // `release`. In a very short note both overlap and it never gets to full strength.
                double strength = Ease(time / attack) * Ease((note.Length + release - time) / release);
                // The sway sets in after .2 seconds and is full at .6, moving the pitch by .4
                // percent either way.
                double sway = Math.Sin(Math.Tau * 5.1 * time) * .004 * Ease((time - .2) / .4);
                turn += pitch * (1 + beside + sway) / rate;
                // Only overtones below .45 of the rate are kept, counted anew for each sample
                // since the pitch may glide. A horn at 2000 Hz and a rate of 22050 keeps four of
                // its seven.
                double tone = Overtones(Math.Tau * turn, strength, overtones.AsSpan(0, Math.Min(overtones.Length, (int)(rate * .45 / pitch))));
                if (breath > 0)
                    tone += air.Band(Hiss(), pitch * 2, 2, rate) * breath * strength * 6;
                sound[i] += (float)(tone * .5);
            }
        }
        return sound;
    }

    /// Swells for a second and ends a second late, so that in a loop its end flows into its beginning.
    float[] Steady(Note note, Func<Note, float[]> play)
    {
        var sound = play(note with { Length = note.Length + 1 });
        for (var i = 0; i < rate && i < sound.Length; i++)
        {
            // Fading by sine keeps the power even where end and beginning overlap: halfway each is
            // at .71, and the squares add up to 1. The overlap itself comes from `Mix` with
            // `round`, which folds the extra second back to the start.
            float rise = (float)Math.Sin(Math.PI / 2 * i / rate);
            sound[i] *= rise;
            sound[^(i + 1)] *= rise;
        }
        return sound;
    }

    /// A tone with those above it. The softer it is played, the less is left of the high ones.
    static double Overtones(double angle, double strength, ReadOnlySpan<double> levels)
    {
        var (sin, cos) = Math.SinCos(angle);
        // Each next overtone comes from the two before it, as sin((n+1)x) = 2 cos(x) sin(nx) -
        // sin((n-1)x), so one sine and cosine serve them all.
        double before = 0, now = sin, soft = Math.Sqrt(strength), level = strength, sum = 0;
        foreach (double part in levels)
        {
            sum += part * level * now;
            (before, now) = (now, 2 * cos * now - before);
            // At a strength of .25 the levels are scaled by .25, .125 and .0625, so high tones
            // vanish first. The strength must not be negative, or its root is no number.
            level *= soft;
        }
        return sum;
    }

    /// <summary>
    /// `length` sets how long it sounds, and `note` only how the pitch moves. A brush lasts .2
    /// seconds whatever the note says.
    /// </summary>
    float[] Noise(Note note, double narrow, Func<double, double> strength, double length)
    {
        var sound = Silence(length);
        var band = new Filter();
        for (var i = 0; i < sound.Length; i++)
        {
            double time = (double)i / rate;
            sound[i] = (float)(band.Band(Hiss(), note.PitchAt(time), narrow, rate) * strength(time));
        }
        return sound;
    }

    float[] Wind(Note note)
    {
        var sound = Silence(note.Length);
        Filter air = new(), gust = new();
        for (var i = 0; i < sound.Length; i++)
        {
            // So little of the hiss is left below .35 Hz that it has to be raised 60 times to be
            // felt as gusts. The floor of .15 keeps the wind from dying. A gust makes it both
            // louder and brighter.
            double strength = Math.Clamp(.5 + 60 * gust.Low(Hiss(), .35, rate), .15, 1);
            sound[i] = (float)(air.Low(Hiss(), note.PitchAt((double)i / rate) * (.6 + .5 * strength), rate) * strength);
        }
        return sound;
    }

    float[] Motor(Note note)
    {
        var sound = Silence(note.Length);
        var band = new Filter();
        double turn = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            double pitch = note.PitchAt((double)i / rate);
            turn += pitch / rate;
            // The third power narrows the swing to a short thump once per turn: 1 at its top, but
            // only .125 halfway. The pitch is therefore the number of beats in a second, and the
            // hum lies at two and three times that.
            double beat = Math.Pow(.5 + .5 * Math.Sin(Math.Tau * turn), 3), hum = Math.Sin(Math.Tau * turn * 2) * .5 + Math.Sin(Math.Tau * turn * 3) * .25;
            sound[i] = (float)(hum * .5 + band.Low(Hiss(), pitch * 7, rate) * beat * 1.4);
        }
        return sound;
    }

    float[] Water(Note note)
    {
        var sound = Noise(note, .9, _ => .12, note.Length);
        // A bubble starts every 8 to 38 milliseconds over a soft bed of noise.
        for (double time = 0; time < note.Length - .1; time += .008 + .03 * chance.NextDouble())
        {
            double pitch = note.From * (.5 + 1.3 * chance.NextDouble());
            // Each bubble rises in pitch by 1.4. Squaring the chance makes loud ones rare: a draw
            // of .5 gives a level of .09, out of .04 to .24.
            var bubble = Struck(new(0, .05, pitch, pitch * 1.4), .005, [new(1, .04 + .2 * Math.Pow(chance.NextDouble(), 2), .014)]);
            Mix(sound, bubble, (int)(time * rate));
        }
        return sound;
    }

    /// Many people far away: bands of noise that come and go like syllables.
    float[] Crowd(Note note)
    {
        var sound = Silence(note.Length);
        for (var person = 0; person < 7; person++)
        {
            Filter chest = new(), mouth = new();
            double level = 0, aim = 0, pitch = note.From, left = 0;
            for (var i = 0; i < sound.Length; i++)
            {
                // `left` counts samples and starts at 0, so the first one already draws a
                // syllable. Each lasts .09 to .25 seconds, and about three in ten are pauses.
                if (--left < 0)
                {
                    left = rate * (.09 + .16 * chance.NextDouble());
                    aim = chance.NextDouble() < .3 ? 0 : chance.NextDouble();
                    pitch = note.From * (.7 + .9 * chance.NextDouble());
                }
                // Moves towards the aim within about a thirtieth of a second; a jump would click.
                level += (aim - level) * 30 / rate;
                double breath = Hiss() * level;
                sound[i] += (float)(chest.Band(breath, pitch, 6, rate) + mouth.Band(breath, pitch * 2.6, 5, rate) * .35);
            }
        }
        return sound;
    }

    float[] Bird(Note note)
    {
        var sound = Silence(note.Length + .1);
        for (double time = 0; time < note.Length; time += .07 + .05 * chance.NextDouble())
        {
            double pitch = note.PitchAt(time) * (.92 + .2 * chance.NextDouble());
            // Each chirp ends at .8 to 1.25 times its pitch, so some fall and some rise. What
            // passes the end of the array is dropped by `Mix`.
            Mix(sound, Struck(new(0, .06, pitch, pitch * (.8 + .45 * chance.NextDouble())), .012, [new(1, .7, .02), new(2, .05, .012)]), (int)(time * rate));
        }
        return sound;
    }

    /// Somebody hums a syllable: the mouth opens from "m" to "a" and closes towards "o".
    float[] Voice(Note note)
    {
        const double Release = .07;
        var sound = Silence(note.Length + Release);
        // At most 16 overtones, and none above 5000 Hz: a note of 220 Hz gets 16, one of 500 Hz
        // gets 10.
        double[] buzz = [.. Enumerable.Range(1, Math.Min(16, (int)(5000 / note.From))).Select(n => 1 / Math.Pow(n, 1.15))];
        Filter throat = new(), mouth = new(), nose = new();
        double turn = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            double time = (double)i / rate, open = Math.Sin(Math.PI * Math.Clamp(time / note.Length, 0, 1));
            double strength = Ease(time / .035) * Ease((note.Length + Release - time) / Release);
            turn += note.PitchAt(time) * (1 + .006 * Math.Sin(Math.Tau * 5.5 * time)) / rate;
            double cords = Overtones(Math.Tau * turn, 1, buzz);
            // Higher voices get a smaller mouth, but far less than in step with the pitch: an
            // octave moves the bands up by only 1.19.
            double size = Math.Pow(note.From / 220, .25);
            // The vowel comes from moving these bands, not the tone: as the mouth opens, the
            // throat goes from 320 to 740 Hz and the mouth from 850 to 1270, before `size`.
            double sung = throat.Band(cords, (320 + 420 * open) * size, 4, rate) + mouth.Band(cords, (850 + 420 * open) * size, 6, rate) * (.15 + .5 * open)
                + nose.Band(cords, 2600 * size, 7, rate) * .12 * open;
            sound[i] = (float)((sung + .25 * Math.Sin(Math.Tau * turn)) * strength);
        }
        return sound;
    }

    /// <summary>
    /// Adds to `into` in place. With ten samples at 95 in an array of 100, the last five go to 0 to
    /// 4 if `round` is set and are dropped otherwise.
    /// </summary>
    public static void Mix(float[] into, float[] sound, int at, float level = 1, bool round = false)
    {
        for (var i = 0; i < sound.Length; i++)
        {
            if (at + i < into.Length)
                into[at + i] += sound[i] * level;
            else if (round)
                into[(at + i) % into.Length] += sound[i] * level;
            else break;
        }
    }

    float[] Silence(double seconds) => new float[(int)(seconds * rate)];

    /// <summary>
    /// Every call moves `chance` on, so one more or less changes all random sounds after it.
    /// </summary>
    double Hiss() => chance.NextDouble() * 2 - 1;

    /// <summary>
    /// Goes from 0 to 1 with a level start and end, so nothing clicks; .25 gives about .16. Callers
    /// divide by an attack or release that has to be above zero, since 0 / 0 would pass through as
    /// no number.
    /// </summary>
    static double Ease(double part) => part <= 0 ? 0 : part >= 1 ? 1 : part * part * (3 - 2 * part);
}
