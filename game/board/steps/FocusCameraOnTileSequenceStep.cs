namespace Wendlow;

/// Looks at the first tile of a kind, and keeps the camera there until a `RemoveCameraLock`.
public sealed class FocusCameraOnTileSequenceStep : SequenceStepWithDependency<BoardViewController>
{
    const float Travel = 0.5f;

    public BoardGameTileType ItemType { get; set; }

    public override Task Run(CancellationToken token) =>
        Required.BoardGame.TilePool.GetItemViews().FirstOrDefault(view => view.GetItem()?.Is(ItemType) == true) is { } tile
            ? Required.BoardCamera.LockedFocusOn(tile.WorldPosition, Travel)
            : Task.CompletedTask;
}
