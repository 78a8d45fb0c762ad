namespace Vistrel;

/// A view that the player can pick up. Positions are in units of the scene.
public interface IDraggable
{
    void RegisterDragStartCallback(Action dragStartAction);

    void UnregisterDragStartCallback();

    void OnDragStart(Vector2 position);

    void OnDragEnd();

    void UpdatePosition(Vector2 position);

    /// Where the view is held, for the target to judge.
    Vector3 InputPosition();
}
