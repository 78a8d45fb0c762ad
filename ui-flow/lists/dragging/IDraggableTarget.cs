namespace Vistrel;

public interface IDraggableTarget<in TDraggable, out TResult>
{
    /// In every frame of a drag.
    void UpdateForDraggable(TDraggable draggableItem);

    TResult AcceptTargetItem(TDraggable draggableItem);

    bool ValidPosition(TDraggable draggableItem);
}
