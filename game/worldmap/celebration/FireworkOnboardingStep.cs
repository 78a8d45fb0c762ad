namespace Wendlow;

/// Announces with fireworks that the journey begins.
public sealed class FireworkOnboardingStep : SequenceStep
{
    public ViewLoader? FireworkViewLoader { get; init; } = new FindInSceneViewLoader();

    /// This step is not cut short, or its header would stay.
    public override Task Run(CancellationToken token) => FireworkRoutine();

    async Task FireworkRoutine()
    {
        if (FireworkViewLoader?.GetView<CompletedExplosions>() is not { } firework)
            return;
        firework.SetAndAnimateText("Intro/JourneyStarts");
        firework.PlayConfetti(withFanfare: true, delay: 700).Forget();
        await Game.Seconds(4);
        firework.HideText();
    }
}
