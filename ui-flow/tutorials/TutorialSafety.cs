namespace Vistrel;

/// Sees to it that a tutorial which breaks off leaves nothing dark or hidden.
public static class TutorialSafety
{
    static readonly PerRun<HashSet<IOnboardingHideable>> Hidden = new(() => []);

    /// Runs a stretch of a tutorial. A failure goes to the log, a cancellation to the caller.
    public static async Task Run(Func<Task> steps)
    {
        try
        {
            await steps();
        }
        catch (Exception e)
        {
            Clear();
            if (e is OperationCanceledException)
                throw;
            Log.Error("A step of a tutorial failed.", e);
        }
    }

    internal static void SetVisible(IOnboardingHideable element, bool visible)
    {
        if (visible)
            Hidden.Value.Remove(element);
        else
            Hidden.Value.Add(element);
        element.SetVisibleState(visible);
    }

    static void Clear()
    {
        foreach (var element in Hidden.Value.Where(element => element.IsAlive()).ToArray())
            SetVisible(element, true);
        if (Scene.First<OnboardingOverlay>() is not { } overlay)
            return;
        overlay.Arrow.Hide();
        overlay.Text.Dismiss(default, waitForAnimations: false).Forget();
    }
}
