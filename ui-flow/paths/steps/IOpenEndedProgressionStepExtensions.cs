namespace Vistrel;

public static class IOpenEndedProgressionStepExtensions
{
    /// For each child, the places of the siblings that it waits for.
    public static int[][] GetDependencyIndices(this IOpenEndedProgressionStep step) =>
        [.. step.ChildSteps().Select(child => (child as IUnlockingProgressionStep)?.UnlockIndices() ?? [])];
}
