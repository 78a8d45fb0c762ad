namespace Wendlow;

/// Decides the next throws, also for after a restart.
public sealed class QueueMultipleDiceRollsSequenceStep : SequenceStepWithDependency<BoardViewController>
{
    public IReadOnlyList<int> DiceRolls { get; set; } = [];

    public override Task Run(CancellationToken token)
    {
        Required.QueueDiceRolls([.. DiceRolls]);
        return Task.CompletedTask;
    }
}
