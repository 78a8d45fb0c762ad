/*
 * Couples a named button action with a tutorial pointer. The AddOnboarding overloads only store
 * the pointer and a closure over the target, so nothing appears before ForceSetResult runs. That
 * call turns the arrow and shows the pointer but sets no result itself, and IsResultValid takes
 * the pointer away again.
 */
namespace Vistrel;

/// A named action that shows the tutorial's pointer on its button while a path waits for it:
/// <code>
/// actions.Add(new OnboardingFlowAction(ActionNames.RollDice, roll.OnClickAsync, Roll).AddOnboarding(roll, arrow, ArrowDirection.Down, new(0.5f, 0.7f)));
/// </code>
public sealed class OnboardingFlowAction : ForceableFlowAction, IForceableResultFlowAction, IOnboardingFlowAction
{
    IOnboardingItem? _onboardingItem;
    Action<IOnboardingItem>? _display;
    ArrowAim _aim = new(ArrowDirection.Right);

    public OnboardingFlowAction(string name, Func<CancellationToken, Task> interaction, Func<Task> handler) : base(name, interaction, handler)
    {
    }

    public OnboardingFlowAction(string name, Func<CancellationToken, Task> interaction, Action handler) : base(name, interaction, handler)
    {
    }

    public IFlowAction AddOnboarding(Node2D rectTransform, IOnboardingItem? onboardingItem)
    {
        _display = pointer => pointer.Display(rectTransform);
        _onboardingItem = onboardingItem;
        return this;
    }

    public IFlowAction AddOnboarding(Node2D rectTransform, IOnboardingItem? onboardingItem, ArrowDirection direction, Vector2? arrowAnchor = null)
    {
        // Set apart from the shorter overload, which leaves the aim as it is: without a direction
        // it stays at Right.
        _aim = new(direction, arrowAnchor);
        return AddOnboarding(rectTransform, onboardingItem);
    }

    public IFlowAction AddOnboarding(Vector2 size, Node transform, IOnboardingItem? onboardingItem)
    {
        _display = pointer => pointer.Display(transform, size);
        _onboardingItem = onboardingItem;
        return this;
    }

    public IFlowAction AddOnboarding(Vector2 size, Node transform, IOnboardingItem? onboardingItem, ArrowDirection direction, Vector2? arrowAnchor = null)
    {
        _aim = new(direction, arrowAnchor);
        return AddOnboarding(size, transform, onboardingItem);
    }

    public void ForceSetResult(FlowPathStep flowPathStep)
    {
        // Without a pointer the action works as an ordinary named one.
        if (_onboardingItem == null)
            return;
        _aim.Orient(_onboardingItem);
        _display?.Invoke(_onboardingItem);
    }

    public bool IsResultValid()
    {
        // The answer is true in every case; the call matters here for taking the pointer away.
        _onboardingItem?.Hide();
        return true;
    }
}
