namespace Wendlow;

/// One step of a job. Checkpoints are larger and bear a star.
public sealed class JobProgressBarItem : View
{
    bool _isCheckpoint;
    JobProgressBarItemState _state;
    SKColor _tone = ToneOf(JobProgressBarItemState.Inactive);
    Tween? _changing;

    public JobProgressBarItem() => Init(isCheckpoint: false);

    public enum JobProgressBarItemState
    {
        Inactive,

        /// The question that is asked now.
        Active,
        Answered,

        /// Lies before a checkpoint that was reached: it cannot be lost.
        Completed,
    }

    public void Init(bool isCheckpoint)
    {
        Paint(ref _isCheckpoint, isCheckpoint);
        Size = isCheckpoint ? new(72) : new(54, 40);
    }

    /// As the step with the index `i` stands after `progress` right answers.
    public void SetState(int i, int progress, bool animate)
    {
        Paint(ref _state, i > progress ? JobProgressBarItemState.Inactive
            : i == progress ? JobProgressBarItemState.Active
            : i < JobItemView.CheckpointBehind(progress) ? JobProgressBarItemState.Completed
            : JobProgressBarItemState.Answered);
        _changing?.Stop();
        if (animate && Shown)
            _changing = this.ColorTo(_tone, ToneOf(_state), 0.2f, tone => Paint(ref _tone, tone));
        else
            Paint(ref _tone, ToneOf(_state));
    }

    public JobProgressBarItemState GetState() => _state;

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Box(Area, Area.Height / 2, _tone);
        if (_state == JobProgressBarItemState.Active)
            canvas.Rim(Area, Area.Height / 2, Hues.Gold, 6);
        if (_isCheckpoint)
            canvas.Star(Area.MidX, Area.MidY, Area.Height * 0.26f, _state == JobProgressBarItemState.Completed ? SKColors.White : Hues.Gold.Pale(0.4f));
    }

    static SKColor ToneOf(JobProgressBarItemState state) => state switch
    {
        JobProgressBarItemState.Completed => Hues.Go,
        JobProgressBarItemState.Answered => Hues.Gold,
        _ => Hues.Night,
    };
}
