namespace Wendlow;

/// One day on a page of the streak's calendar. The streak itself is stored as `WendlowDailyStreakData`.
public sealed class DailyStreakData
{
    public DateTime Date { get; init; }
    public DateCellView.CellStates CellState { get; set; }
    public bool Today { get; init; }

    /// It carries on the streak of the day before.
    public bool Streak { get; init; }
    public bool StreakStart { get; init; }
    public bool Frozen { get; init; }
    public bool Coming { get; init; }
    public bool Completed { get; init; }

    /// It belongs to a neighbouring month and only fills the week.
    public bool Dummy { get; init; }
    public bool PreviousDay { get; init; }

    /// Made up for later.
    public bool CompletedRetro { get; init; }

    /// Frozen, and within the streak that still runs.
    public bool CurrentFrozen { get; set; }

    /// Earlier than her first question of the day.
    public bool BeforeHerTime { get; init; }

    /// Past, and its question was never answered.
    public bool CanBeReplayed => !(Dummy || Today || Coming || CompletedRetro || Completed && !Frozen);

    public override string ToString() =>
        $"{Date} - {CellState} - TODAY {Today} -Streak {Streak} -Frozen {Frozen} -Completed {Completed} -PreviousDay {PreviousDay}"
        + $" -Retro {CompletedRetro} -CurrentFrozen {CurrentFrozen}";
}
