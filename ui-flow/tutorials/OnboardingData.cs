namespace Vistrel;

/// How far the player is in each tutorial, as her document keeps it.
public sealed class OnboardingData
{
    /// The name of a tutorial, a colon, and the step at which it goes on: "FirstRoll:3".
    public List<string> SeenOnboardings { get; set; } = [];
}
