namespace Vistrel;

/// An action at which a tutorial can point.
public interface IOnboardingFlowAction
{
    IFlowAction AddOnboarding(Node2D rectTransform, IOnboardingItem? onboardingItem);

    /// For a thing in the scene, with a hole of this size around it.
    IFlowAction AddOnboarding(Vector2 size, Node transform, IOnboardingItem? onboardingItem);
}
