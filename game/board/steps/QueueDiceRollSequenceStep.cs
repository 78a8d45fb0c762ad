/*
 * Passes one set value to the board's `QueueDiceRoll` and ends at once, without waiting for the
 * throw.
 */
namespace Wendlow;

/// Decides what the next throw shows.
public sealed class QueueDiceRollSequenceStep : SequenceStepWithDependency<BoardViewController>
{
    public int DiceRoll { get; set; }

    public override Task Run(CancellationToken token)
    {
        Required.QueueDiceRoll(DiceRoll);
        return Task.CompletedTask;
    }
}
