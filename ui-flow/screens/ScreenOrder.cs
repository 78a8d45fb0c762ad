namespace Vistrel;

/// What was pushed last is drawn on top and takes the pointer, page or popup, new view or kept one.
static class ScreenOrder
{
    static readonly PerRun<List<Place>> Open = new(() => []);

    /// Holds until the screen has ended.
    public static void PutOnTop(Node view, FlowStack stack, ViewHost? host = null)
    {
        Release(view);
        if (host?.Take(view) != true)
            host = null;
        ViewStacker.BringToFront(view);
        ViewStacker.BringToFront(host);
        if ((host ?? view) is not Node2D front)
            return;
        var below = Open.Value.Where(place => place.Front.Shown
            && (place.Stack == stack || view is View { IsPopup: true } && place.OwnLayer < Layers.Errors)).ToList();
        Open.Value.Add(new(view, host, front, stack, front.Layer, below));
        Lift(Open.Value[^1]);
    }

    public static void Release(Node view)
    {
        if (Open.Value.Find(place => place.View == view) is not { } left)
            return;
        Open.Value.Remove(left);
        left.Front.Layer = left.OwnLayer;
        if (left.Host.IsAlive())
            left.Host.GiveBack(view);
        // What opened over the fading splash would otherwise stay above the balances.
        foreach (var place in Open.Value)
            if (place.Below.Remove(left) && left.OwnLayer > place.OwnLayer)
                Lift(place);
    }

    static void Lift(Place place)
    {
        // Within a layer the one that entered it last is on top.
        place.Front.Layer = 0;
        place.Front.Layer = place.Below.Select(below => below.Front.Layer).Append(place.OwnLayer).Max();
    }

    /// `Front` is what lies among the other screens: the view itself, or its host.
    sealed record Place(Node View, ViewHost? Host, Node2D Front, FlowStack Stack, int OwnLayer, List<Place> Below);
}
