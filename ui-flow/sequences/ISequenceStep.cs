namespace Vistrel;

/// One step of a scripted sequence. Sequences are steps too, so they nest.
public interface ISequenceStep
{
    Task Run(CancellationToken token);
}
