namespace Wendlow.Server;

/// A week in which one far place is open, from Monday to Monday. All follows from its number, so nothing is stored.
readonly record struct DestinationTurn(long Number)
{
    /// Ids begin here, clear of those of cities.
    const long Ids = 100000;

    static readonly DateTimeOffset FirstMonday = new(2025, 1, 6, 0, 0, 0, TimeSpan.Zero);
    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    public long Id => Ids + Number;
    public DateTimeOffset Start => FirstMonday + Week * (Number - 1);
    public DateTimeOffset End => Start + Week;
    public DestinationTurn Next => new(Number + 1);

    public Destination In(GameContent content) => content.Destinations[(int)((Number - 1) % content.Destinations.Count)];

    /// The first has the number 1.
    public static DestinationTurn At(DateTimeOffset time) => new((long)Math.Floor((time - FirstMonday) / Week) + 1);

    public static DestinationTurn WithId(long id) => new(id - Ids);
}
