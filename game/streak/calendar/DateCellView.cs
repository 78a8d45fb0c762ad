/*
 * Draws one day as a disc with a number or a sign, and the piece of band that ties it to its
 * neighbour. Init stores the day first, because the alpha, the state and the colour of the band
 * are all worked out from Data. SetState then switches the looks through CellStateChanger, at once
 * or after a short celebration. A press on the face goes to the one callback that is registered at
 * that moment.
 */
namespace Wendlow;

/// A day of the calendar. The days of a streak lie on one band, which each of them draws on to the next.
public sealed class DateCellView : View, IClickableItemView
{
    public const float Diameter = 76;

    const float CelebrationDelay = 0.7f;

    /// <summary>
    /// Shared by the disc and the band, so that both have the same colour within a streak.
    /// </summary>
    static readonly SKColor GreenStreak = Hues.Go.Pale(0.6f), OrangeStreak = Hues.Gold;

    readonly RoundedImage _streakTrailRight = Trail(0.5f, 1.5f), _streakTrailLeft = Trail(0, 0.5f);
    readonly RoundedImage _disc = new() { CornerRadius = Diameter / 2, Solid = false };
    readonly Label _dateNumber = new() { Style = Fonts.Body with { Weight = 700 }, Align = Align.Center };
    readonly Image _sign = new() { Size = new(56), Anchor = Anchor.Center, Solid = false };
    readonly Node2D _face;
    readonly Button _button;
    Action<IClickableItemView>? _callback;

    public DateCellView()
    {
        var clear = Hues.Paper.Fade(0);
        var green = Hues.Go.Deep(0.55f);
        _face = new() { Size = new(Diameter), Anchor = Anchor.Center, Children = [_disc, _dateNumber, _sign] };
        _button = ScaleOnInput.ButtonFor(_face, pressedScale: 0.88f);
        _button.Clicked += () => Guard.CallAll(_callback, this);
        // Each list below has one value per member of CellStates, in the order of the enum: the
        // seventh, OrangeStreak, belongs to CompletedCurrentStreak. A new or moved member needs
        // the same change in all four lists.
        CellStateChanger = new(
            new SetColorStateSwitcher(() => _disc.Color, color => _disc.Color = color,
                clear, clear, Hues.Alert.Pale(0.82f), Hues.Info.Pale(0.7f), GreenStreak, GreenStreak, OrangeStreak, Hues.Info.Pale(0.8f), Hues.Play),
            new SetTMPTextColor(_dateNumber, Hues.Board, Hues.Quiet, Hues.Alert.Deep(0.85f), Hues.Info.Deep(0.6f), green, green, clear, clear, SKColors.White),
            new SetImageStateSwitcher(_sign, null, null, null, null, null, null, Icons.Streak, Icons.Freeze, null),
            new SetEnabledStateSwitcher(_sign, false, false, false, false, false, false, true, true, false));
        Children = [_streakTrailLeft, _streakTrailRight, _face, _button];
    }

    public enum CellStates
    {
        Dummy,
        UpcomingDay,
        MissedDay,
        CompletedRetrospect,
        CompletedNoStreak,
        CompletedOldStreak,
        CompletedCurrentStreak,
        Frozen,
        Today,
    }

    public StateChanger<CellStates> CellStateChanger { get; }
    /// <summary>
    /// Starts as a dummy, so the members that read it work before Init.
    /// </summary>
    public DailyStreakData Data { get; private set; } = new() { Dummy = true };

    /// Outside the calendar: no band leads anywhere, and nothing can be pressed.
    public bool StandsAlone { get; init; }

    /// Nobody has missed what was not offered to her yet.
    bool IsBeforeHerTime => Data is { BeforeHerTime: true, Completed: false } && !StandsAlone;

    /// The sides are the Sunday and the Monday, where the band runs to the edge of the page.
    public void Init(DailyStreakData data, bool rightSideItem, bool leftSideItem, bool lastInStreak, bool animateState)
    {
        Data = data;
        _dateNumber.Text = data.Date.Day.ToString();
        _face.Alpha = IsBeforeHerTime ? 0.6f : 1;
        _button.Active = data.CanBeReplayed && !StandsAlone;
        // Today is first shown as still open, and SetState brings in the completed look when the
        // delay is over.
        if (animateState && data.Today)
            CellStateChanger.SetState(CellStates.Today);
        SetState(animateState).Forget();
        SetTrailColor();
        var onBand = !StandsAlone && data.CellState is (CellStates.CompletedOldStreak or CellStates.CompletedCurrentStreak or CellStates.Frozen);
        // Each day draws the band only forwards, so the last day of a streak and today draw none.
        _streakTrailRight.Active = onBand && !lastInStreak && !data.Today;
        // From the middle of this cell to the middle of the next, at 1.5 widths. On a Sunday it
        // ends at the cell's own edge, at 1.
        _streakTrailRight.Anchor = Across(0.5f, rightSideItem ? 1 : 1.5f);
        // The cell before normally draws this half. A Monday has none to its left in the row, so
        // it draws the half itself.
        _streakTrailLeft.Active = leftSideItem && data.Streak;
    }

    public async Task SetState(bool animate)
    {
        if (animate)
        {
            await Game.Seconds(CelebrationDelay, Game.RunToken);
            // The cell may have gone during the delay.
            if (!Alive)
                return;
            _face.ShakeAngle(45, 1);
            _face.Punch(0.25f, 1);
        }
        // A day before her time borrows the look of a coming day, so it is not marked as missed.
        CellStateChanger.SetState(IsBeforeHerTime ? CellStates.UpcomingDay : Data.CellState);
    }

    /// <summary>
    /// A frozen day has the state Frozen in old and current streaks alike, so CurrentFrozen has to
    /// decide its colour.
    /// </summary>
    public void SetTrailColor() =>
        _streakTrailLeft.Color = _streakTrailRight.Color = Data.CellState == CellStates.CompletedCurrentStreak || Data.CurrentFrozen
            ? OrangeStreak
            : GreenStreak;

    public void RegisterCallback(Action<IClickableItemView> action) => _callback = action;

    public void UnregisterCallback() => _callback = null;

    static Anchor Across(float from, float to) => new(new(from, 0.5f), new(to, 0.5f));

    static RoundedImage Trail(float from, float to) => new() { Anchor = Across(from, to), Height = Diameter, CornerRadius = 6, Solid = false, Active = false };
}
