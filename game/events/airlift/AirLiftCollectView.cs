/*
 * Shows the end of a flight: the height over a poster, and below it the rewards or a line that
 * there are none. It starts without a result; `AirLiftCollectViewController` calls `ShowResult`
 * once the score has come, and pays `CachedRewards` when the popup hides.
 */
namespace Wendlow;

/// How high she has come, and what she brings down.
public sealed class AirLiftCollectView : AirLiftPopupView
{
    readonly PushButton _leave = new();

    public AirLiftCollectView(ItemVisualsHandle rewardVisuals)
    {
        var rewards = new Row(Gaps.S) { Justify = Align.Center };
        CurrentRewards = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        RewardsContainer.Add(new Label { Text = Terms.Get("AirLift/Won"), Style = Fonts.Heading, Align = Align.Center });
        RewardsContainer.Add(rewards);
        var picture = AirLiftScenery.Poster(480);
        picture.Add(MetersText);
        Popup = EventPopup(Terms.Get("AirLift/Landed"), joinPage: [],
            leaderboardPage: [picture, RewardsContainer, NoRewardsContainer, _leave],
            right: [RewardsContainer, NoRewardsContainer, _leave]);
        CloseButtons.Add(_leave);
        // Starts with the outcome unknown, so that nothing is shown as won or missed before the
        // score is there.
        ShowResult(0, null);
    }

    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Column RewardsContainer { get; } = new(Gaps.S);
    public Label NoRewardsContainer { get; } = new() { Text = Terms.Get("AirLift/Missed"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
    public Label MetersText { get; } = new() { Style = Fonts.Prize.At(90), Anchor = Anchor.At(0.7f, 0.56f), Pivot = new(0.5f) };

    /// None while it is not known how the flight has ended.
    public IReadOnlyList<IEconomyItem>? CachedRewards { get; private set; }

    /// <summary>
    /// Null means not known yet, and an empty list means that no tier was reached. What is passed
    /// here is also what gets paid, so the list must be the final one.
    /// </summary>
    public void ShowResult(int altitude, IReadOnlyList<IEconomyItem>? rewards)
    {
        CachedRewards = rewards;
        // Stays blank while the outcome is unknown, or the 0 passed along with null would read as
        // a real height.
        MetersText.Text = rewards == null ? "" : AirLiftTiers.Metres(altitude);
        ShowOutcome(rewards, CurrentRewards, RewardsContainer, NoRewardsContainer, _leave);
    }
}
