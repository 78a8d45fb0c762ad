namespace Vistrel;

/// What was pushed last is drawn on top and takes the pointer, page or popup, new view or kept one.
static class ScreenOrder
{
    static readonly PerRun<List<Place>> Open = new(() => []);

    /// Holds until the screen has ended.
    public static void PutOnTop(Node view, FlowStack stack)
    {
        Release(view);
        ViewStacker.BringToFront(view);
        if (view is not Node2D flat)
            return;
        var below = Open.Value.Where(place => place.View.Shown && (place.Stack == stack || view is View { IsPopup: true })).ToList();
        Open.Value.Add(new(flat, stack, flat.Layer));
        var layer = below.Select(place => place.View.Layer).Append(flat.Layer).Max();
        // Within a layer the one that entered it last is on top.
        flat.Layer = 0;
        flat.Layer = layer;
    }

    public static void Release(Node view)
    {
        if (Open.Value.Find(place => place.View == view) is not { } left)
            return;
        Open.Value.Remove(left);
        left.View.Layer = left.OwnLayer;
    }

    sealed record Place(Node2D View, FlowStack Stack, int OwnLayer);
}
