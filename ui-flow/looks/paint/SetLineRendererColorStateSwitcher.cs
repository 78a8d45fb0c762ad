namespace Vistrel;

/// Gives a line other colours. On the way each stop keeps its place, and one without a partner its colour.
public sealed class SetLineRendererColorStateSwitcher(Polyline target, params IReadOnlyList<IReadOnlyList<ColorStop>> values)
    : AnimatedStateSwitcher<IReadOnlyList<ColorStop>>(() => target.Gradient, value => target.Gradient = value, Mix, values)
{
    static IReadOnlyList<ColorStop> Mix(IReadOnlyList<ColorStop> from, IReadOnlyList<ColorStop> to, float weight) =>
        [.. from.Select((stop, i) => i < to.Count ? stop with { Color = Calc.BlendFree(stop.Color, to[i].Color, weight) } : stop)];
}
