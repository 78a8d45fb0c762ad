namespace Wendlow;

/// What is about to be lost.
public enum PlayOnFlowType
{
    Landmark = 0,
    Job = 1,
}
