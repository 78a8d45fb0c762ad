namespace Vistrel;

/// Says something in the bubble. Unless it waits for a tap, the sequence goes on at once and a later step hides the bubble.
public sealed class ShowOnboardingText : SequenceStepWithDependency<OnboardingTextViewController>
{
    public string I2Term { get; init; } = "";

    /// The pictures that the text's tags mean.
    public IReadOnlyList<Picture>? SpriteOverride { get; init; }

    public bool WaitForInput { get; init; }

    /// The bubble lies exactly over this part of the interface.
    public ViewLoader? TargetViewLoader { get; init; }

    /// The bubble's place when there is no such part; X and Y are its middle.
    public Rect TextContainerSize { get; init; } = OnboardingTextView.UsualPlace;

    public bool ShowPressToContinueText { get; init; }
    public bool ShowContinueImage { get; init; }

    /// Seconds before the bubble comes, and as many again before a tap counts.
    public float Delay { get; init; }

    public override async Task Run(CancellationToken token)
    {
        var bubble = Required;
        if (TargetViewLoader?.GetView<Node>() is Node2D { Alive: true } target)
            bubble.SetToRect(target);
        else
            bubble.SetToRect(TextContainerSize);
        bubble.SetText(Terms.Get(I2Term), ShowPressToContinueText, ShowContinueImage);
        bubble.SetTextSprite(SpriteOverride);
        if (!WaitForInput)
        {
            bubble.Show(Delay, token).Forget();
            return;
        }
        await bubble.Show(Delay, token);
        await Game.Seconds(Delay, token);
        await bubble.WaitForInput(token);
        await bubble.Hide(token, waitForAnimations: false);
    }
}
