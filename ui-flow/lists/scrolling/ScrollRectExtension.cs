/*
 * Turns a child, a distance or a share into a normalized position and moves the list there over
 * time. The methods that take a caller start the matching Coroutine method through caller.Run; the
 * Coroutine methods return a task to await instead. All of them end in Scroll, which gets the axis
 * and a function for the aim. The Get methods do the arithmetic alone, without moving anything,
 * and rely on a finished layout.
 */
namespace Vistrel;

/// Scrolls plain lists to their rows. A scroll begins when the frame's layout is done, and ends with its caller. Normalized 0 is bottom or left.
public static class ScrollRectExtension
{
    /// <summary>
    /// Indices of the two elements of the list's Position, so that one Scroll serves both
    /// directions.
    /// </summary>
    const int X = 0, Y = 1;

    /// Brings a child of the content to the middle; a negative `offset` aims below it. An index beyond the ends means the first or last child.
    public static void ScrollVerticalTo(this ScrollView list, Node caller, int itemId, float offset = 0, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollVerticalToCoroutine(itemId, offset, duration, onComplete, token));

    public static void ScrollVerticalTo(this ScrollView list, Node caller, Node2D target, float offset = 0, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollVerticalToCoroutine(target, offset, duration, onComplete, token));

    /// `targetY` counts from the lower end of the content.
    public static void ScrollVerticalTo(this ScrollView list, Node caller, float targetY, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollVerticalToCoroutine(targetY, duration, onComplete, token));

    /// <summary>
    /// The token is passed by name because waitForEndOfFrame stands before it and keeps its
    /// default.
    /// </summary>
    public static void ScrollVerticalNormalizedTo(this ScrollView list, Node caller, float normalizedY, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollVerticalNormalizedToCoroutine(normalizedY, duration, onComplete, token: token));

    /// Brings the pivot of a child to the left edge.
    public static void ScrollHorizontalTo(this ScrollView list, Node caller, int itemId, float offset = 0, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollHorizontalToCoroutine(itemId, offset, duration, onComplete, token));

    public static void ScrollHorizontalTo(this ScrollView list, Node caller, Node2D target, float offset = 0, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollHorizontalToCoroutine(target, offset, duration, onComplete, token));

    /// <summary>
    /// The target is a distance from the left end of the content in the content's units, not a
    /// share.
    /// </summary>
    public static void ScrollHorizontalTo(this ScrollView list, Node caller, float targetX, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollHorizontalToCoroutine(targetX, duration, onComplete, token));

    public static void ScrollHorizontalNormalizedTo(this ScrollView list, Node caller, float normalizedX, float duration = 0, Action? onComplete = null) =>
        caller.Run(token => list.ScrollHorizontalNormalizedToCoroutine(normalizedX, duration, onComplete, token: token));

    /// <summary>
    /// The aim is passed as a function because the child's place is only right once Scroll has
    /// waited for the layout. The duration defaults to 1 here, but to 0 in the methods that take a
    /// caller.
    /// </summary>
    public static Task ScrollVerticalToCoroutine(
        this ScrollView list, int itemId, float offset = 0, float duration = 1, Action? onComplete = null, CancellationToken token = default) =>
        list.Scroll(Y, () => list.GetItemVerticalNormalizedPosition(itemId, offset), duration, onComplete, token);

    public static Task ScrollVerticalToCoroutine(
        this ScrollView list, Node2D target, float offset = 0, float duration = 1, Action? onComplete = null, CancellationToken token = default) =>
        list.Scroll(Y, () => list.GetTransformVerticalNormalizedPosition(target, offset), duration, onComplete, token);

    public static Task ScrollVerticalToCoroutine(
        this ScrollView list, float targetY, float duration = 1, Action? onComplete = null, CancellationToken token = default) =>
        list.Scroll(Y, () => list.GetVerticalNormalizedPos(targetY), duration, onComplete, token);

    /// <summary>
    /// Pass false for waitForEndOfFrame to start at once; that suits a fixed share, which needs no
    /// measuring of children.
    /// </summary>
    public static Task ScrollVerticalNormalizedToCoroutine(
        this ScrollView list, float normalizedY, float duration = 1, Action? onComplete = null, bool waitForEndOfFrame = true,
        CancellationToken token = default) =>
        list.Scroll(Y, () => Math.Clamp(normalizedY, 0, 1), duration, onComplete, token, waitForEndOfFrame);

    public static Task ScrollHorizontalToCoroutine(
        this ScrollView list, int itemId, float offset = 0, float duration = 1, Action? onComplete = null, CancellationToken token = default) =>
        list.Scroll(X, () => list.GetItemHorizontalNormalizedPosition(itemId, offset), duration, onComplete, token);

    public static Task ScrollHorizontalToCoroutine(
        this ScrollView list, Node2D target, float offset = 0, float duration = 1, Action? onComplete = null, CancellationToken token = default) =>
        list.Scroll(X, () => list.GetTransformHorizontalNormalizedPosition(target, offset), duration, onComplete, token);

    public static Task ScrollHorizontalToCoroutine(
        this ScrollView list, float targetX, float duration = 1, Action? onComplete = null, CancellationToken token = default) =>
        list.Scroll(X, () => list.GetHorizontalNormalizedPos(targetX), duration, onComplete, token);

    /// Unlike the vertical one, it may aim beyond the ends.
    public static Task ScrollHorizontalNormalizedToCoroutine(
        this ScrollView list, float normalizedX, float duration = 1, Action? onComplete = null, bool waitForEndOfFrame = true,
        CancellationToken token = default) =>
        list.Scroll(X, () => normalizedX, duration, onComplete, token, waitForEndOfFrame);

    /// <summary>
    /// Without a child to aim at the result is 0, the lower end.
    /// </summary>
    public static float GetItemVerticalNormalizedPosition(this ScrollView list, int itemId, float offset = 0) =>
        list.Item(itemId) is { } item ? list.GetTransformVerticalNormalizedPosition(item, offset) : 0;

    public static float GetTransformVerticalNormalizedPosition(this ScrollView list, Node2D target, float offset = 0)
    {
        if (list.Content.Children.Count == 0)
            return 0;
        // Depth counts downwards from the top of the content, while normalized positions count
        // from the bottom, hence the subtraction below. With a content height of 1000, a list
        // height of 200 and its MidY at 100, a pivot at depth 300 gives 1000 - 300 - 100 = 600,
        // and 600 of the 800 that can be scrolled is 0.75. An offset of -50 makes the depth 350
        // and the result 0.6875.
        var depth = list.PivotOf(target).Y - offset;
        return list.GetVerticalNormalizedPos(list.Content.Area.Height - depth - list.Area.MidY);
    }

    public static float GetVerticalNormalizedPos(this ScrollView list, float target) => Share(target, list.Content.Area.Height - list.Area.Height);

    public static float GetItemHorizontalNormalizedPosition(this ScrollView list, int itemId, float offset = 0) =>
        list.Item(itemId) is { } item ? list.GetTransformHorizontalNormalizedPosition(item, offset) : 0;

    /// <summary>
    /// No half width is taken off, so the pivot lands at the left edge, not in the middle. A pivot
    /// at 150 in a content 900 wide, seen through a list 300 wide, gives 150 / 600 = 0.25; a
    /// positive offset aims further right.
    /// </summary>
    public static float GetTransformHorizontalNormalizedPosition(this ScrollView list, Node2D target, float offset = 0) =>
        list.Content.Children.Count == 0 ? 0 : list.GetHorizontalNormalizedPos(list.PivotOf(target).X + offset);

    public static float GetHorizontalNormalizedPos(this ScrollView list, float target) => Share(target, list.Content.Area.Width - list.Area.Width);

    /// <summary>
    /// The index counts only the Node2D children, so other nodes between them shift it against the
    /// child index.
    /// </summary>
    static Node2D? Item(this ScrollView list, int index) =>
        list.Content.Children.OfType<Node2D>().ToArray() is { Length: > 0 } items ? items[Math.Clamp(index, 0, items.Length - 1)] : null;

    /// <summary>
    /// Goes from scene units to canvas units and then into the content's own space, so the target
    /// need not be a direct child.
    /// </summary>
    static Vector2 PivotOf(this ScrollView list, Node2D child) => list.Content.FromCanvas(child.WorldPosition.AsVector2() * Canvas.PerWorldUnit);

    /// <summary>
    /// The reach is what the content has beyond the visible part. If the content fits into the list
    /// it is 0 or less, and the result is 0 without a division. Otherwise a way past the end is
    /// held at 1: 900 of 800 gives 1.
    /// </summary>
    static float Share(float way, float reach) => reach > 0 ? Math.Clamp(way / reach, 0, 1) : 0;

    static async Task Scroll(this ScrollView list, int axis, Func<float> aim, float duration, Action? onComplete, CancellationToken token, bool wait = true)
    {
        if (wait)
            await Game.EndOfFrame(token);
        // Start and aim are read once, after the wait, so a target that moves during the scroll is
        // not followed.
        var from = list.Position[axis];
        var to = aim();
        // With a duration of 0 the loop is skipped, so nothing is divided by zero and the list
        // jumps to the aim. With a duration of 2, half a second in passes a share of 0.25 to Mix.
        for (var since = Game.Time; Game.Time - since < duration; await Game.NextFrame(token))
            list.Position = list.Position.WithElement(axis, Calc.Mix(from, to, (float)(Game.Time - since) / duration));
        // The loop stops once the time is up, usually short of a share of 1, so the exact end is
        // set here.
        list.Position = list.Position.WithElement(axis, to);
        await Game.NextFrame(token);
        // Reached only when no wait above has thrown, so an aborted scroll does not report
        // completion.
        onComplete?.Invoke();
    }
}
