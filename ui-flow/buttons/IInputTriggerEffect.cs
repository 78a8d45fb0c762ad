namespace Vistrel;

/// An effect that is told something before it is set off.
public interface IInputTriggerEffect<in TInput> : ITriggerEffect
{
    void Init(TInput input);
}
