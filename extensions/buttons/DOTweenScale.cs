/*
 * Sets a node to one scale and eases it to another each time it is triggered.
 */
namespace Olvix;

/// Lets a node pop from one size to another.
public sealed class DOTweenScale(Node2D transform) : ITriggerEffect
{
    public Vector2 StartScale { get; init; } = new(0.9f);
    public Vector2 EndScale { get; init; } = Vector2.One;
    public float Duration { get; init; } = 0.3f;
    public Ease Ease { get; init; } = Ease.InOutSine;

    public void Trigger()
    {
        transform.StopMoves();
        // Set before the move, so a repeated trigger starts again from here.
        transform.Scale = StartScale;
        transform.ScaleTo(EndScale, Duration, Ease);
    }
}
