namespace Vistrel;

/// What tutorials lay over the screens: one cover, the arrow in its hole, and the bubble above both. The start-up puts it into the scene.
public sealed class OnboardingOverlay : Node2D
{
    const string CoverTag = "OnboardingCover", ArrowTag = "OnboardingArrow", TextTag = "OnboardingText";

    static readonly PerRun<HashSet<IOnboardingHideable>> Hidden = new(() => []);

    public OnboardingOverlay()
    {
        Layer = Layers.Tutorial;
        Arrow = Cover.Hole.Add(new OnboardingArrow(Cover) { Tag = ArrowTag, FlipY = true });
        Children = [Cover, Text];
    }

    public OnboardingCover Cover { get; } = new() { Tag = CoverTag };
    public OnboardingArrow Arrow { get; }
    public OnboardingTextView Text { get; } = new() { Tag = TextTag, Active = false };

    public static FindInSceneWithTagViewLoader CoverLoader() => new(CoverTag);

    public static FindInSceneWithTagViewLoader ArrowLoader() => new(ArrowTag);

    public static FindInSceneWithTagViewLoader TextLoader() => new(TextTag);

    /// Runs a stretch of a tutorial. If it breaks off, nothing stays dark or hidden; a failure goes to the log, a cancellation to the caller.
    public static async Task Guard(Func<Task> steps)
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
