namespace Vistrel;

/// A pause, in seconds of game time.
public sealed class DelaySequenceStep(float delay) : SequenceStep
{
    public override Task Run(CancellationToken token) => Game.Seconds(delay, token);
}
