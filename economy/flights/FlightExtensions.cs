namespace Tallymar;

/// What arriving and leaving items have in common.
static class FlightExtensions
{
    /// Plays a show on the view. When the view is hidden or gone, nobody waits for the rest.
    public static async Task Perform(this Node view, Func<CancellationToken, Task> show, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        if (!view.Shown)
            return;
        var routine = view.Run(show);
        try
        {
            await routine.Ended.WaitAsync(token);
        }
        finally
        {
            routine.Stop();
        }
    }

    /// Takes the curve's first size at once, also before its delay is over.
    public static void ScaleAlong(this Node2D node, Curve curve, float duration, float delay = 0)
    {
        node.Scale = new(curve.At(0));
        _ = new Tween(node, 0, 1, duration, t => node.Scale = new(curve.At(t)), Ease.Linear, delay);
    }

    /// Makes it as large as the counters, whether what it comes from is or not.
    public static void FitCounters(this Node2D view) =>
        view.Scale = new(Canvas.Between(Canvas.Closeup / (view.Parent?.WorldScale.X ?? 1)));

    public static IItemVisualConfig Require(this ItemVisualsHandle? place, IEconomyItem? item) =>
        place?.GetVisualConfig(item) ?? throw new InvalidOperationException($"{item?.TypeName} has no look for \"{place?.Name}\".");
}
