namespace Vistrel;

/// Content that can be over before its time, such as an offer that was bought.
public interface IForceEndFeatureContent
{
    /// The listener takes the id of the content whose period shall end.
    void SetForceEndListener(Action<string> forceEndListener);
}
