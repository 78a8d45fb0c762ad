namespace Wendlow;

/// Moves the world's clock and the player's own calendar, so that nobody waits three days for an event or a streak.
/// When the program starts again, her calendar is back at the real time, and the world goes on from where it was.
/// The first leap then counts from the real time, so it may take the world back.
public sealed class ClockDevMenuTab : DevMenuTabController
{
    static readonly (string Label, TimeSpan By)[] Leaps =
        [("+10 min", TimeSpan.FromMinutes(10)), ("+1 hour", TimeSpan.FromHours(1)), ("+1 day", TimeSpan.FromDays(1)), ("+1 week", TimeSpan.FromDays(7))];

    /// The world outlives a restart of the game, and so does its clock.
    static readonly PerLoop<TimeSpan> Ahead = new(() => TimeSpan.Zero);

    readonly DevMenuLabelItem _now = new(() => $"{OlvixApi.AssumedBackendTime:ddd d MMM yyyy, HH:mm} UTC");

    public Action<TimeSpan>? MoveClock { get; set; }

    public override List<DevMenuItem> CreateContent() => MoveClock == null ? [_now] :
    [
        _now,
        new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal,
            [.. Leaps.Select(leap => new DevMenuButtonItem(() => Move(Ahead.Value + leap.By).Forget(), leap.Label))]),
        new DevMenuButtonItem(() => Move(TimeSpan.Zero).Forget(), "Back to the real time"),
    ];

    async Task Move(TimeSpan ahead)
    {
        DeviceClock.Move(ahead - Ahead.Value);
        Ahead.Value = ahead;
        MoveClock!(ahead);
        await OlvixApi.GetBackendTime();
        _now.SetDirty(true);
        TabData?.Refresh();
    }
}
