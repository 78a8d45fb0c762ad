namespace Vistrel;

/// Lets a screen wait for a path beside its other actions.
public static class ProgressionPathExtensions
{
    /// Returns what the path tells its listeners at its next change.
    public static Task<string> WaitForUpdate(this IProgressionPath progressionPath, CancellationToken token) =>
        Tasks.Next<string>(progressionPath.RegisterOnPathUpdatedCallback, progressionPath.UnregisterOnPathUpdatedCallback, token);
}
