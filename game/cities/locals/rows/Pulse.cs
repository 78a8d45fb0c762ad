namespace Wendlow;

/// Lets a node breathe for as long as it is switched on.
public sealed class Pulse(Node2D target, float by, float seconds = 0.6f)
{
    Tween? _beating;

    /// Switching it on begins anew; switching it off puts the node back to its size.
    public bool Enabled
    {
        get => _beating is { Running: true };
        set
        {
            _beating?.Stop();
            target.Scale = Vector2.One;
            if (value)
                _beating = new Tween(target, 1, 1 + by, seconds, scale => target.Scale = new(scale), Ease.InOutSine).Loop(back: true);
        }
    }
}
