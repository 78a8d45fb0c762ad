namespace Wendlow.Server;

/// Chance that follows from a seed and an occasion, the same on every machine. It costs nothing to make, so every day of every person has its own.
/// Of a person's occasions, her days and moments are above 0. Everything else has a number below 0, and each thing its own.
sealed class Luck(long seed, long occasion = 0)
{
    const ulong Stride = 0x9E3779B97F4A7C15;

    ulong _state = Stir(Stir((ulong)seed) + (ulong)occasion);

    public Luck(long seed, string occasion) : this(seed, occasion.Aggregate(0L, (sum, letter) => sum * 131 + letter)) { }

    public long Seed() => (long)Stir(_state += Stride);

    /// From 0 to below 1.
    public double Share() => ((ulong)Seed() >> 11) / (double)(1L << 53);

    public bool Chance(double share) => Share() < share;

    /// Both ends may come.
    public long Between(long least, long most) => least + (long)(Share() * (most - least + 1));

    public int Between(int least, int most) => (int)Between((long)least, most);

    public double Between(double least, double most) => least + Share() * (most - least);

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Between(0, choices.Count - 1)];

    public List<T> Shuffled<T>(IEnumerable<T> items) => [.. items.OrderBy(_ => Seed())];

    /// An id of the same form as those of real players.
    public string Id() => $"{Seed():x16}{(uint)Seed():x8}";

    static ulong Stir(ulong bits)
    {
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return bits ^ bits >> 31;
    }
}
