namespace Wendlow;

/// Gives the camera back to the player.
public sealed class RemoveCameraLock : SequenceStepWithDependency<BoardViewController>
{
    public override Task Run(CancellationToken token)
    {
        if (Required.BoardCamera is not { } camera)
            return Task.CompletedTask;
        camera.Locked = false;
        // By then the camera has begun to listen to her again.
        return Game.NextFrame(Game.RunToken);
    }
}
