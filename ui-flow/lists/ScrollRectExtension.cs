namespace Vistrel;

/// Scrolls plain lists to their rows.
public static class ScrollRectExtension
{
    /// Brings a child of the content to the middle, and then `offset` further down. An index beyond the ends means the first or last child.
    public static Task ScrollVerticalTo(this ScrollView list, int itemId, float offset = 0, float duration = 0, CancellationToken token = default)
    {
        var items = list.Content.Children;
        if (items.Count == 0)
            return Task.CompletedTask;
        list.LayoutNow();
        var item = (Node2D)items[Math.Clamp(itemId, 0, items.Count - 1)];
        var middle = item.To(list.Content, new(0, item.Area.MidY)).Y - offset;
        return list.ScrollDownTo(middle - list.Area.MidY, duration, token);
    }

    /// 0 is the lower end, 1 the upper one.
    public static Task ScrollVerticalNormalizedTo(this ScrollView list, float normalizedY, float duration = 0, CancellationToken token = default)
    {
        list.LayoutNow();
        return list.ScrollDownTo((1 - normalizedY) * (list.Content.Area.Height - list.Area.Height), duration, token);
    }

    static Task ScrollDownTo(this ScrollView list, float top, float duration, CancellationToken token) =>
        list.ScrollTo(new Vector2(list.Window.Left, top), duration, token);
}
