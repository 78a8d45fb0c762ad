namespace Vistrel;

/// After the next start a tutorial goes on from here. The steps since the last of these run again.
public sealed class SaveSequenceStep : SequenceStep, ISavingSequenceStep
{
    public override Task Run(CancellationToken token) => Task.CompletedTask;
}
