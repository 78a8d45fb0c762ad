/*
 * Numbers false as 0 and true as 1 for `BaseStateSwitcher`, so a feature's first value is its look
 * for false and its second for true.
 */
namespace Vistrel;

/// The two looks of a view: locked or open, claimed or not.
public sealed class BoolStateChanger(params IReadOnlyList<IStateSwitcherFeature> features) : BaseStateSwitcher(features)
{
    public bool CurrentState { get => State == 1; init => State = Number(value); }

    public void SetState(bool state, bool force = false) => Set(Number(state), force);

    public void SetStateAnimated(bool state, Node? runner, bool force = false) => Animate(Number(state), runner, force);

    public void SetStateAnimated(bool state, Node runner, float delay) => AnimateLater(Number(state), runner, delay);

    /// <summary>
    /// Without a runner `Animate` switches at once.
    /// </summary>
    public void Set(bool state, bool animate, Node runner) => SetStateAnimated(state, animate ? runner : null);

    static int Number(bool state) => state ? 1 : 0;
}
