namespace Vistrel;

/// Where dragged views are dropped.
public interface IDraggableTarget<in TDraggable, out TResult>
{
    /// In every frame of a drag.
    void UpdateForDraggable(TDraggable draggableItem);

    TResult AcceptTargetItem(TDraggable draggableItem);

    /// Whether the view may be dropped where it is.
    bool ValidPosition(TDraggable draggableItem);
}
