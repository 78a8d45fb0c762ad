namespace Wendlow;

/// Lets the player drag the board, or not.
public sealed class SetCameraEnabledSequenceStep : SequenceStepWithDependency<BoardViewController>
{
    public bool Enabled { get; set; }

    public override Task Run(CancellationToken token)
    {
        Required.SetDragEnabled(Enabled);
        return Task.CompletedTask;
    }
}
