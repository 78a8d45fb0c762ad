namespace Vistrel;

/// Has a row or column keep more or less room for a node.
public sealed class SetLayoutElementMinSize(Node2D target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => new(target.MinWidth, target.MinHeight), size =>
    {
        target.MinWidth = size.X;
        target.MinHeight = size.Y;
    }, Vector2.Lerp, values);
