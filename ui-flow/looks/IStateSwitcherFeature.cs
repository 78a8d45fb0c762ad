namespace Vistrel;

/// One property of a view that looks different in each state. States are numbered from 0.
public interface IStateSwitcherFeature
{
    void SetState(int fromState, int state);

    /// Takes its time; the runner is the view that is shown meanwhile.
    void AnimateState(int fromState, int state, Node runner);
}
