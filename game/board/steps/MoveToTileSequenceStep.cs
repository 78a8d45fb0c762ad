namespace Wendlow;

/// Has the next throw lead to a tile of this kind.
public sealed class MoveToTileSequenceStep : SequenceStepWithDependency<BoardViewController>
{
    public BoardGameTileType TileType { get; set; }

    public override Task Run(CancellationToken token)
    {
        Required.QueueTileType(TileType);
        return Task.CompletedTask;
    }
}
