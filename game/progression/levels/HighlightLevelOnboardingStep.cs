namespace Wendlow;

/// Points at the level that opens something, says a word about it, and waits for a click. The levels must be on the screen.
public sealed class HighlightLevelOnboardingStep : SequenceStepWithDependency<ExperienceLevelsViewController>
{
    const float Below = 220;

    public required OnboardingTextViewController OnboardingTextViewController { get; init; }
    public ViewLoader OnboardingCoverLoader { get; init; } = OnboardingOverlay.CoverLoader();
    public string TextTerm { get; init; } = "";
    public string TargetUpgradeTypeName { get; init; } = "";

    public override async Task Run(CancellationToken token)
    {
        var cover = OnboardingCoverLoader.GetView<OnboardingCover>() ?? throw new InvalidOperationException("There is no cover to highlight with.");
        var target = Wallet.Economy.GetFactory(TargetUpgradeTypeName) as UpgradeItemConfig;
        if (Required.GetUpgradeItemView(target) is not { } row)
            return;
        cover.Display(row);
        try
        {
            OnboardingTextViewController.SetText(Terms.Get(TextTerm));
            OnboardingTextViewController.SetToRect(new Rect(0, -row.Pivot.Y * row.Area.Height - Below, 800, 200));
            await OnboardingTextViewController.Show(0, token);
            await OnboardingTextViewController.WaitForInput(token);
        }
        finally
        {
            cover.Hide();
            await OnboardingTextViewController.Hide(CancellationToken.None, waitForAnimations: false);
        }
    }
}
