namespace Vistrel;

/// Has a node ask its row or column for another size. It starts from the size that it asks for now.
public sealed class SetLayoutElementPreferredSize(Node2D target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => target.Measure(target.Area.Width), size => target.Size = size, Vector2.Lerp, values);
