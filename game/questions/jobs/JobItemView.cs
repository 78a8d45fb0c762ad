namespace Wendlow;

/// The way through a job in ten steps, watched by the boss.
public sealed class JobItemView : CappedEconomyItemView
{
    public const int Steps = 10;

    public const float Length = 830;

    /// Right answers after which nothing can be lost any more; the last one ends the job.
    public static readonly int[] Checkpoints = [4, 7, Steps];

    static readonly string[] Faces = ["smiling-face-with-smiling-eyes", "thinking-face", "angry-face", "pouting-face", "partying-face"];

    readonly Image _boss = new() { Solid = false, DieCut = true, Anchor = Anchor.Left, Size = new(92) };
    readonly Node2D _moveTarget = new() { Anchor = Anchor.Center, Size = new(40) };
    readonly JobProgressBarItem[] _barItems = [.. Enumerable.Range(0, Steps).Select(_ => new JobProgressBarItem())];
    int _bossPatience;

    public JobItemView()
    {
        Size = new(Length, 96);
        MoveTargetScript = _moveTarget.Add(new MoveTargetScript());
        Children = [_boss, new Row(Gaps.XS) { Margins = new(116, 0, 0, 0), Align = Align.Center, Children = _barItems }, _moveTarget];
    }

    /// How the boss takes it. Three wrong answers cost the job.
    public enum JobBossPatience
    {
        Happy,
        Questionable,
        Mad,
        Fired,
        JobCompleted,
    }

    /// For places where nothing else tells which job it is.
    public Label? JobNameText { get; init; }
    public Image? CategoryImage { get; init; }

    public ITriggerEffect? FiredEffect { get; init; }

    /// The last checkpoint that this many right answers have reached; 0 before the first.
    public static int CheckpointBehind(int progress) => Checkpoints.LastOrDefault(checkpoint => checkpoint <= progress);

    public override void Init(IEconomyItem newItem)
    {
        base.Init(newItem);
        JobNameText?.Text = VisualConfig?.GetName(1) ?? "";
        CategoryImage?.Picture = VisualConfig?.Icon;
        SetBossPatience((int)JobBossPatience.Happy, animated: false).Forget();
        foreach (var (i, step) in _barItems.Index())
        {
            step.StopMoves();
            step.Scale = Vector2.One;
            step.Init(Checkpoints.Contains(i + 1));
            step.SetState(i, Amount, animate: false);
        }
    }

    /// `amount` counts mistakes. True while the job goes on. When it is over, the boss is looked at for a second first.
    public async Task<bool> SetBossPatience(int amount, bool animated)
    {
        _bossPatience = amount;
        _boss.Picture = Picture.Shipped(Faces[Math.Clamp(amount, 0, Faces.Length - 1)]);
        if (animated && Shown)
            _boss.Punch(0.6f, 0.6f, vibrato: 3);
        if (amount < (int)JobBossPatience.Fired)
            return true;
        if (animated && amount == (int)JobBossPatience.Fired)
            FiredEffect?.Trigger();
        await Game.Seconds(1);
        return false;
    }

    public Task<bool> UpdateBossPatience(int amount) => SetBossPatience(_bossPatience + amount, animated: true);

    public void MoveTargetToIndex(int index) => _moveTarget.WorldPosition = _barItems[index].WorldPosition with { Z = _moveTarget.WorldPosition.Z };

    public Task SetProgressAmount(float progress, bool rollback)
    {
        SetAmount(progress);
        if (rollback)
            return Run(token => FallBackTo((int)progress, token)).Ended;
        GoTo((int)progress);
        return Task.CompletedTask;
    }

    /// The step that was just answered swells, and the next one ducks.
    void GoTo(int progress)
    {
        foreach (var (i, step) in _barItems.Index())
        {
            step.SetState(i, progress, animate: true);
            if (i == progress)
                step.ScaleTo(0.75f, 0.3f, Ease.OutExpo).Then(() => step.ScaleTo(1, 0.3f, Ease.OutBack, delay: 0.3f));
            else if (i == progress - 1)
                step.Punch(0.6f, 0.6f, vibrato: 1);
        }
    }

    /// Takes back the steps that are not safe yet, from the right, one after the other.
    async Task FallBackTo(int progress, CancellationToken token)
    {
        for (var i = Steps - 1; i >= 0; i--)
        {
            var step = _barItems[i];
            var isLost = i >= progress && step.GetState() == JobProgressBarItem.JobProgressBarItemState.Answered;
            if (isLost)
                step.Punch(0.2f, 0.3f);
            step.SetState(i, progress, animate: true);
            if (i == progress - 1)
            {
                step.ScaleTo(1.2f, 0.3f);
                await Game.Seconds(0.3f, token);
                step.ScaleTo(1, 0.3f);
            }
            if (isLost)
                await Game.Seconds(0.2f, token);
        }
    }
}
