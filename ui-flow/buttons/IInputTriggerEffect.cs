namespace Vistrel;

/// An effect that is told something before it is set off. `InputTriggerEffect` is none: that one listens to the pointer.
public interface IInputTriggerEffect<in TInput> : ITriggerEffect
{
    void Init(TInput input);
}
