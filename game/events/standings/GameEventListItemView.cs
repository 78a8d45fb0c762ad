namespace Wendlow;

/// Whatever stands for one entry in the standings of an event.
public class GameEventListItemView : Node2D, IClickableItemView
{
    public enum Placement
    {
        First,
        Second,
        Third,
        None,
    }

    /// Its step on the podium, by which a gift is coloured.
    public StateChanger<Placement> Placements { get; protected init; } = new() { CurrentState = Placement.None };

    public virtual void RegisterCallback(Action<IClickableItemView> action) { }

    public virtual void UnregisterCallback() { }

    /// The row never sinks below the lower edge of the target; without one it scrolls like any other.
    public virtual void SetAlignToBottomTransform(Node2D? targetTransform) { }

    /// The best has position 0.
    public virtual void Init(GameEventPlayer gameEventPlayer, int position, bool localUser) { }

    public virtual void SetPlacementState(int i) => Placements.SetState((Placement)Math.Min(i, (int)Placement.None));
}
