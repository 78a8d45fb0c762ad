using System.Buffers.Binary;

namespace Workshop;

/// Plays a recipe, gives it some room, and brings it to its loudness.
static class Studio
{
    /// Every sound is this loud in its loudest fifth of a second, so that none makes the player reach for the volume.
    const double Loudness = .13;
    /// A loop is this loud as a whole, so that every city's tune is as loud as the last one's.
    const double LoopLoudness = .08;
    const double Peak = .9;
    /// The lowest two bits of a sample are noise that nobody hears, even where the game makes soft music louder, and they cannot be packed.
    const int Step = 4;

    public static byte[] Record(SoundRecipe recipe)
    {
        // Music lies under everything else and does without the highest tones, which saves a third of its size.
        int rate = recipe.Loop ? 22050 : 32000;
        var sound = Play(recipe, rate);
        sound = Echo(sound, recipe.Room, rate, recipe.Loop);
        sound = recipe.Loop ? sound : Trim(sound, rate);
        Level(sound, rate, recipe);
        return Wave(sound, rate);
    }

    static float[] Play(SoundRecipe recipe, int rate)
    {
        try
        {
            var scores = recipe.Parts.Select(it => new Score(it, recipe.Beat)).ToArray();
            // The same recipe always gives the same sound.
            var instruments = new Instruments(rate, new Random(recipe.Name.Aggregate(7, (sum, letter) => sum * 31 + letter)));
            var sound = new float[(int)((scores.Max(it => it.Length) + (recipe.Loop ? 0 : 4)) * rate)];
            foreach (var score in scores)
                foreach (var note in score.Notes)
                    Instruments.Mix(sound, instruments.Play(score.Instrument, note), (int)(note.Start * rate), (float)score.Level, recipe.Loop);
            return sound;
        }
        catch (FormatException wrong)
        {
            throw new Fault($"content/sounds, \"{recipe.Name}\": {wrong.Message}.");
        }
    }

    /// Four echoes of different lengths that blur into each other. A loop goes through them twice, so that its end echoes in its beginning.
    static float[] Echo(float[] dry, double room, int rate, bool loop)
    {
        if (room <= 0)
            return dry;
        Delay[] walls = [new(.0297, rate), new(.0371, rate), new(.0411, rate), new(.0437, rate)], corners = [new(.005, rate), new(.0017, rate)];
        var wet = new float[dry.Length];
        for (var round = loop ? 0 : 1; round < 2; round++)
        {
            for (var i = 0; i < dry.Length; i++)
            {
                double sound = 0;
                foreach (var wall in walls)
                    sound += wall.Reflect(dry[i]);
                foreach (var corner in corners)
                    sound = corner.Blur(sound);
                wet[i] = dry[i] + (float)(sound * room * .4);
            }
        }
        return wet;
    }

    /// Without the silence at its end, and faded to it.
    static float[] Trim(float[] sound, int rate)
    {
        float limit = sound.Max(Math.Abs) * .005f;
        int end = Math.Min(sound.Length, Array.FindLastIndex(sound, it => Math.Abs(it) > limit) + 1), fade = Math.Min(end, rate / 20);
        for (var i = 1; i <= fade; i++)
            sound[end - i] *= (float)i / fade;
        return sound[..end];
    }

    static void Level(float[] sound, int rate, SoundRecipe recipe)
    {
        // What hangs below the lowest tone would only move the loudspeaker.
        double drift = 0;
        for (var round = 0; round < 2; round++)
        {
            for (var i = 0; i < sound.Length; i++)
            {
                drift += (sound[i] - drift) * Math.Tau * 25 / rate;
                if (round == 1)
                    sound[i] -= (float)drift;
            }
        }
        double loudness = recipe.Loop ? LoopLoudness / Loudest(sound, rate, sound.Length) : Loudness / Loudest(sound, rate, rate / 5);
        float gain = (float)(Math.Min(loudness, Peak / sound.Max(Math.Abs)) * recipe.Volume);
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= gain;
    }

    /// Ears hear high tones better than low ones, so the low ones count less.
    static double Loudest(float[] sound, int rate, int length)
    {
        int window = Math.Min(sound.Length, length);
        double low = 0, sum = 0, loudest = 0;
        var heard = new double[sound.Length];
        for (var i = 0; i < sound.Length; i++)
        {
            low += (sound[i] - low) * Math.Tau * 250 / rate;
            double weighted = sound[i] - low * .75;
            heard[i] = weighted * weighted;
            sum += heard[i] - (i >= window ? heard[i - window] : 0);
            loudest = Math.Max(loudest, sum / length);
        }
        return Math.Sqrt(loudest);
    }

    static byte[] Wave(float[] sound, int rate)
    {
        var file = new byte[44 + sound.Length * 2];
        void Text(int at, string text) => System.Text.Encoding.ASCII.GetBytes(text, file.AsSpan(at));
        void Number(int at, int number) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), number);
        Text(0, "RIFF");
        Number(4, file.Length - 8);
        Text(8, "WAVEfmt ");
        Number(16, 16);
        Number(20, 1 | 1 << 16); // plain numbers, one channel
        Number(24, rate);
        Number(28, rate * 2);
        Number(32, 2 | 16 << 16); // bytes and bits of a sample
        Text(36, "data");
        Number(40, sound.Length * 2);
        for (var i = 0; i < sound.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), (short)(Math.Round(sound[i] * 32767 / Step) * Step));
        return file;
    }
}
