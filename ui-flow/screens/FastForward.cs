namespace Vistrel;

/// The sign that a tap makes things go faster: it pulses until the player taps, then stands still and golden.
public sealed class FastForward : Node2D
{
    readonly Arrows _icon = new();
    Tween? _growing;
    Tween? _pulse;

    public FastForward()
    {
        Anchor = Anchor.TopRight;
        Offset = new(-32, -Gaps.M);
        Size = new(100);
        Children = [_icon];
    }

    /// Shows the sign on the view while `work` runs. After a tap the game plays `speed` times as fast until it has ended.
    public static async Task Play(Node2D view, CancellationToken token, Func<Task> work, float speed = 5, Action? afterHurry = null)
    {
        var sign = new FastForward();
        var corners = view.Add(new Spread { Children = [sign] });
        IDisposable? hurry = null;
        try
        {
            await Flow.SkippableTaskAction(token, work, onSkip: () =>
            {
                sign.Activate();
                hurry = Game.WithSpeed(speed);
            }, onSkipComplete: null);
            if (hurry != null)
                afterHurry?.Invoke();
        }
        finally
        {
            hurry?.Dispose();
            sign.Deactivate().Then(() => corners.Destroy());
        }
    }

    public void Activate()
    {
        _pulse?.Stop();
        _icon.Scale = Vector2.One;
        _icon.On = true;
    }

    /// Shrinks away for good.
    public Tween Deactivate()
    {
        _growing?.Stop();
        return new Tween(this, Scale.X, 0, 0.2f, size => Scale = new(size), Ease.InBack).Then(() => Destroy());
    }

    protected override void Appeared()
    {
        Scale = Vector2.Zero;
        _growing = new Tween(this, 0, 1, 0.2f, size => Scale = new(size), Ease.OutBack).Then(Pulse);
    }

    void Pulse()
    {
        if (!_icon.On)
            _pulse = new Tween(this, 1, 1.1f, 0.5f, size => _icon.Scale = new(size)).Loop(back: true);
    }

    sealed class Arrows : Node2D
    {
        bool _on;

        public bool On { get => _on; set => Paint(ref _on, value); }

        protected override void Draw(SKCanvas canvas)
        {
            var x = Area.MidX;
            var y = Area.MidY;
            var size = Area.Width;
            canvas.Disc(x, y, size / 2, _on ? Hues.Gold : Hues.Night.Fade(0.82f));
            foreach (var left in (ReadOnlySpan<float>)[-0.24f, 0.02f])
                canvas.Shape(_on ? Hues.Ink : SKColors.White,
                    new(x + size * left, y - size * 0.2f), new(x + size * (left + 0.26f), y), new(x + size * left, y + size * 0.2f));
        }
    }
}
