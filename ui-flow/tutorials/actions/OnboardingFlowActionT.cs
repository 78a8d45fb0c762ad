/*
 * Adds a tutorial pointer to an action that yields a value. AddOnboarding stores how to find the
 * target from a result. When a path forces a step, ForceSetResult works out the result that the
 * step means, points at its target and then hands over to the base class. IsResultValid hides the
 * pointer before the base class judges the result.
 */
namespace Vistrel;

/// A named action with a result that shows the tutorial's pointer on the tab or row that the path's step means.
public sealed class OnboardingFlowActionT<T> : ForceableFlowActionT<T>
{
    IOnboardingItem? _onboardingItem;
    Action<IOnboardingItem, T>? _display;
    ArrowAim _aim = new(ArrowDirection.Up);

    public OnboardingFlowActionT(string name, Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler, Func<FlowPathStep, T> forceResultFunc)
        : base(name, interaction, handler, forceResultFunc)
    {
    }

    public OnboardingFlowActionT(string name, Func<CancellationToken, Task<T>> interaction, Action<T> handler, Func<FlowPathStep, T> forceResultFunc)
        : base(name, interaction, handler, forceResultFunc)
    {
    }

    public IFlowAction AddOnboarding(Func<T, Node2D> resultToRectTransform, IOnboardingItem? onboardingItem)
    {
        // The target is looked up when the pointer is shown, not here, so a row may be created
        // after the action.
        _display = (pointer, result) => pointer.Display(resultToRectTransform(result));
        _onboardingItem = onboardingItem;
        return this;
    }

    public IFlowAction AddOnboarding(
        Func<T, Node2D> resultToRectTransform, IOnboardingItem? onboardingItem, ArrowDirection direction, Vector2? arrowAnchor = null)
    {
        _aim = new(direction, arrowAnchor);
        return AddOnboarding(resultToRectTransform, onboardingItem);
    }

    /// With a hole of this size around the thing's place.
    public IFlowAction AddOnboarding(Vector2 size, Func<T, Node> resultToTransform, IOnboardingItem? onboardingItem,
        ArrowDirection direction = ArrowDirection.Up, Vector2? arrowAnchor = null)
    {
        _display = (pointer, result) => pointer.Display(resultToTransform(result), size);
        _onboardingItem = onboardingItem;
        // Overwrites the aim even when no direction is passed, which then gives Up.
        _aim = new(direction, arrowAnchor);
        return this;
    }

    public override void ForceSetResult(FlowPathStep flowPathStep)
    {
        if (_onboardingItem != null)
        {
            _aim.Orient(_onboardingItem);
            _display?.Invoke(_onboardingItem, ForceResultFunc(flowPathStep));
        }
        // Runs with or without a pointer, because the base class handles the forcing itself.
        base.ForceSetResult(flowPathStep);
    }

    public override bool IsResultValid()
    {
        _onboardingItem?.Hide();
        return base.IsResultValid();
    }
}
