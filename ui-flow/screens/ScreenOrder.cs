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
        Open.Value.Add(new(flat, stack, flat.Layer, below));
        Lift(Open.Value[^1]);
    }

    public static void Release(Node view)
    {
        if (Open.Value.Find(place => place.View == view) is not { } left)
            return;
        Open.Value.Remove(left);
        left.View.Layer = left.OwnLayer;
        // What opened over the fading splash would otherwise stay above the balances.
        foreach (var place in Open.Value)
            if (place.Below.Remove(left) && left.OwnLayer > place.OwnLayer)
                Lift(place);
    }

    static void Lift(Place place)
    {
        // Within a layer the one that entered it last is on top.
        place.View.Layer = 0;
        place.View.Layer = place.Below.Select(below => below.View.Layer).Append(place.OwnLayer).Max();
    }

    sealed record Place(Node2D View, FlowStack Stack, int OwnLayer, List<Place> Below);
}
