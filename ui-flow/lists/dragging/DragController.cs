namespace Vistrel;

/// Lets a screen wait until the player has dragged a view of a list onto a target. Make it the list's instance listener, or it knows none.
public class DragController<TDraggable, TResult, TDraggableTarget>(TDraggableTarget draggableTarget) : IInstanceListener<TDraggable>
    where TDraggable : IDraggable
    where TDraggableTarget : IDraggableTarget<TDraggable, TResult>
{
    Camera? _camera;

    public event Action<TDraggable>? OnDragStart;

    /// For things in the scene. Views of the interface need no camera.
    public void Init(Camera? camera) => _camera = camera;

    public virtual void OnInstanceAdded(TDraggable view) => view.RegisterDragStartCallback(() => Guard.CallAll(OnDragStart, view));

    public virtual void OnInstanceRemoved(TDraggable view) => view.UnregisterDragStartCallback();

    public Task<TDraggable> OnDragStartAsync(CancellationToken token) =>
        Tasks.Next<TDraggable>(listener => OnDragStart += listener, listener => OnDragStart -= listener, token);

    /// Has the view follow the pointer until it is let go. A cancelled drag is no error, only not accepted.
    public async Task<(bool Accepted, TResult? Result)> OnDragCompleteAsync(TDraggable draggable, CancellationToken token)
    {
        draggable.OnDragStart(PointerPlace());
        while (Pointer.Held && !token.IsCancellationRequested)
        {
            draggable.UpdatePosition(PointerPlace());
            draggableTarget.UpdateForDraggable(draggable);
            await Game.NextFrame(Game.RunToken);
        }
        draggable.OnDragEnd();
        if (token.IsCancellationRequested || !draggableTarget.ValidPosition(draggable))
            return (false, default);
        return (true, draggableTarget.AcceptTargetItem(draggable));
    }

    public async Task<(bool Accepted, TResult? Result)> OnFullDragCompleteAsync(CancellationToken token) =>
        await OnDragStartAsync(token) is { } draggable ? await OnDragCompleteAsync(draggable, token) : (false, default);

    Vector2 PointerPlace() => _camera?.ToWorld(Pointer.Position, _camera.Distance).AsVector2() ?? Canvas.FromScreen(Pointer.Position) / Canvas.PerWorldUnit;
}
