namespace Wendlow;

/// One way to earn points, and how many.
public sealed class LeaderboardOnboardingViewItem : Hollow
{
    const float FadeSeconds = 0.5f, SecondsApart = 0.2f;

    static readonly PerRun<float> NextDelay = new(() => 0);

    public LeaderboardOnboardingViewItem(Picture icon, string term)
    {
        IconImage = new(icon) { Size = new(72), Fit = Fit.Inside, DieCut = true, Solid = false };
        ItemText = new() { Text = Terms.Get(term), Grow = 1, Style = Fonts.Label };
        var star = new Image(Picture.Shipped("glowing-star")) { Size = new(Sizes.InlineIcon), Solid = false };
        Padding = new(Gaps.M, 12);
        Alpha = 0;
        Children = [new Row(Gaps.S) { Children = [IconImage, ItemText, RewardText, star] }];
    }

    /// Seconds until the next line begins to appear. The page sets it back to 0 before the first.
    public static float Delay { get => NextDelay.Value; set => NextDelay.Value = value; }

    public Image IconImage { get; }
    public Label ItemText { get; }
    public Label RewardText { get; } = new() { Style = Fonts.Heading };

    public void SetReward(int points)
    {
        Active = points > 0;
        RewardText.Text = $"+{points}";
        if (!Active)
            return;
        this.FadeTo(1, FadeSeconds, delay: Delay);
        Delay += SecondsApart;
    }
}
