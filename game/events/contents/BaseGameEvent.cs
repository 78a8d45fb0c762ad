using System.Globalization;

namespace Wendlow;

/// What all the game's events, passes and streaks have: a switch, what unlocks them, and their reminders.
public class BaseGameEvent : EventContent
{
    public UpgradeItemConfig? UnlockRequirementItemConfig { get; set; }
    public bool Enabled { get; set; }

    /// The picture on the event's button. Its points look like those of other events.
    public Picture? Sign { get; set; }

    public bool SchedulePushOnStart { get; set; }
    public string? PushStartTerm { get; set; }
    public bool SchedulePushOnEnd { get; set; }
    public string? PushEndTerm { get; set; }

    /// Hours before the end.
    public int PushEndInterval { get; set; }

    public int GameEventIdPrefix { get; set; }

    /// A right answer is one point here, however many dice she has staked.
    public virtual bool CountsAnswersOnce => false;

    public override bool IsUnlocked => Enabled && (UnlockRequirementItemConfig == null || EconomyManager.Current?.AmountOf(UnlockRequirementItemConfig) > 0);

    public override string EventIdPrefix() => GameEventIdPrefix.ToString(CultureInfo.InvariantCulture) + "_";

    public override bool GetPushOnStart() => SchedulePushOnStart;

    public override string? GetPushStartTerm() => PushStartTerm;

    public override bool GetPushOnEnd() => SchedulePushOnEnd;

    public override string? GetPushEndTerm() => PushEndTerm;

    public override int GetPushEndInterval() => PushEndInterval;
}
