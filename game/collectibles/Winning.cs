namespace Wendlow;

/// Something that has just come out of its box. It says whether it is new, and flies to where it is kept.
public abstract class Winning : Node2D
{
    protected Winning(string header, bool isNew) => Header = new()
    {
        Text = Terms.Get(header),
        Style = Fonts.Label.In(isNew ? Hues.Gold : SKColors.White, Hues.Ink),
        Anchor = Anchor.Top,
        Pivot = new(0.5f, 0),
        Offset = new(0, 8),
    };

    protected Label Header { get; }

    /// Below the screen, when its place is nowhere to be seen.
    public virtual void FlyTo(MoveTargetHandle? target, float seconds, float delay = 0)
    {
        var place = target?.TargetScript is { } shown
            ? new Vector2(shown.WorldPosition.X, shown.WorldPosition.Y) * Canvas.PerWorldUnit
            : new(0, -Canvas.Size.Y);
        Header.Active = false;
        this.ShiftTo(place - Box.Center, seconds, Ease.InBack, delay);
        this.ScaleTo(0.2f, seconds, Ease.InBack, delay);
        this.TurnTo(Offset.X / 10, seconds, Ease.InBack, delay);
        this.FadeTo(0, 0.05f, delay: delay + seconds).Then(() =>
        {
            if (target != null)
                new PunchScaleTargetEffect(target, 1.3f).Trigger();
            Destroy();
        });
    }
}
