namespace Wendlow;

/// A photographer in the crowd. All that are shown share one timer, at whose tick one of them may take a picture.
public sealed class CameraFlash : Node2D
{
    const float ShortestInterval = 0.01f;

    static readonly PerRun<Crowd> Shared = new(() => new());

    Routine? _activeRoutine;
    double _lastFlashTime = -9999;

    public static int ActiveInstanceCount => Instances.Count;

    /// That of the first one sets the pace for all.
    public float IntervalSeconds { get; init; } = 5;

    public float FlashChance { get; init; } = 1;
    public Node? FlashVisual { get; init => field = value == null ? null : Add(value); }
    public float FlashDuration { get; init; } = 0.15f;

    /// The first tick comes up to so many seconds late.
    public float InitialRandomOffset { get; init; } = 1.5f;

    public bool LogFlashes { get; init; }
    public float CooldownSeconds { get; init; } = 8;

    static List<CameraFlash> Instances => Shared.Value.Instances;

    float Interval => Math.Max(IntervalSeconds, ShortestInterval);

    /// Whatever its cooldown and chance say.
    public static void ForceRandomFlash()
    {
        if (Instances.Count > 0 && Game.Chance.Pick(Instances) is { Shown: true } chosen)
            chosen.TriggerFlash();
    }

    public void TriggerFlash()
    {
        if (LogFlashes)
            Log.Info("[CameraFlash] Flash on " + Name);
        if (FlashVisual == null)
            return;
        _lastFlashTime = Game.Time;
        _activeRoutine?.Stop();
        _activeRoutine = Run(FlashRoutine);
    }

    protected override void Appeared()
    {
        if (!Instances.Contains(this))
            Instances.Add(this);
        Shared.Value.NextFlashTime ??= Game.Time + Interval + (InitialRandomOffset > 0 ? Game.Chance.Float(0, InitialRandomOffset) : 0);
    }

    /// A flash that is cut short must not still burn when the crowd is seen again.
    protected override void Disappeared()
    {
        FlashVisual?.Active = false;
        Instances.Remove(this);
        if (Instances.Count == 0)
            Shared.Value.NextFlashTime = null;
    }

    protected override void Update()
    {
        if (Instances is not [var first, ..] || first != this || Game.Time < Shared.Value.NextFlashTime)
            return;
        ScheduleNext();
        TryFlashOne();
    }

    static void TryFlashOne()
    {
        var rested = ListPool<CameraFlash>.Get();
        foreach (var camera in Instances)
            if (camera.Shown && Game.Time - camera._lastFlashTime >= camera.CooldownSeconds)
                rested.Add(camera);
        var chosen = rested.Count > 0 ? Game.Chance.Pick(rested) : null;
        ListPool<CameraFlash>.Release(rested);
        if (chosen != null && Game.Chance.Float() <= chosen.FlashChance)
            chosen.TriggerFlash();
    }

    void ScheduleNext() => Shared.Value.NextFlashTime = Game.Time + Interval;

    async Task FlashRoutine(CancellationToken token)
    {
        FlashVisual!.Active = true;
        await Game.Seconds(FlashDuration, token);
        FlashVisual.Active = false;
        _activeRoutine = null;
    }

    sealed class Crowd
    {
        public List<CameraFlash> Instances { get; } = [];

        /// None while nobody is shown.
        public double? NextFlashTime { get; set; }
    }
}
