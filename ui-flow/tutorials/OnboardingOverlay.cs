namespace Vistrel;

/// What tutorials lay over the screens: one cover, the arrow in its hole, and the bubble above both. The start-up puts it into the scene.
public sealed class OnboardingOverlay : Node2D
{
    const string CoverTag = "OnboardingCover", ArrowTag = "OnboardingArrow", TextTag = "OnboardingText";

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

    /// What keeps clicks away keeps the back key away too, or it would open a dialog under the cover.
    protected override void Awake() => FlowActions.BackKeyIsHeld = () => Cover.Blocks || Text.OnboardingButton.Shown;
}
