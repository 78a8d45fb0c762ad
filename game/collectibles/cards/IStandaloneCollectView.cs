namespace Wendlow;

/// An item type whose arrival is a show of its own, such as a pack that is torn open. It never comes wrapped as a gift.
public interface IStandaloneCollectView
{
    Func<Node> CollectView { get; }
}
