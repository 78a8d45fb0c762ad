namespace Vistrel;

/// Something on the screen that a tutorial keeps out of sight until it has explained it.
public interface IOnboardingHideable
{
    void SetVisibleState(bool visible);
}
