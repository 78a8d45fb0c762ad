namespace Vistrel;

/// The looks of a view that has several states. The values of the features stand in the order of the states' numbers.
public sealed class StateChanger<TState>(params IReadOnlyList<IStateSwitcherFeature> features) : BaseStateSwitcher(features) where TState : struct, Enum
{
    public TState CurrentState { get => (TState)Enum.ToObject(typeof(TState), State); init => State = Number(value); }

    public void SetState(TState state) => Set(Number(state));

    public void SetStateAnimated(TState state, Node? runner) => Animate(Number(state), runner);

    public void SetStateAnimated(TState state, Node runner, float delay) => AnimateLater(Number(state), runner, delay);

    static int Number(TState state) => Convert.ToInt32(state);
}
