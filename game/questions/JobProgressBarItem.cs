/*
 * Draws one step of the job bar as a box with rounded ends. JobItemView fixes its size through the
 * constructor and later recolours it through State.
 */
namespace Wendlow;

/// One step of a job. Checkpoints are larger and bear a star.
public sealed class JobProgressBarItem : Node2D
{
    readonly bool _isCheckpoint;
    JobProgressBarItemState _state;

    public JobProgressBarItem(bool isCheckpoint)
    {
        _isCheckpoint = isCheckpoint;
        // Draw rounds by half the height, so 72 by 72 becomes a circle of radius 36.
        Size = isCheckpoint ? new(72) : new(54, 40);
    }

    public JobProgressBarItemState State { get => _state; set => Paint(ref _state, value); }

    protected override void Draw(SKCanvas canvas)
    {
        // Active and Inactive share the faint fill; only the rim below tells them apart.
        var tone = _state switch
        {
            JobProgressBarItemState.Completed => Hues.Go,
            JobProgressBarItemState.Answered => Hues.Gold,
            _ => Hues.Night.Fade(0.82f),
        };
        canvas.Box(Area, Area.Height / 2, tone);
        if (_state == JobProgressBarItemState.Active)
            canvas.Rim(Area, Area.Height / 2, SKColors.White, 5);
        if (_isCheckpoint)
            canvas.Star(Area.MidX, Area.MidY, Area.Height * 0.26f, _state == JobProgressBarItemState.Completed ? SKColors.White : Hues.Gold.Pale(0.4f));
    }
}
