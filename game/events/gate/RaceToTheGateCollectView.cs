/*
 * Shows the closing standings and below them one of two panels, for a win or for none. The
 * controller calls ShowRewards, which keeps the list in CachedRewards and passes it on to the
 * panels. The same kept list is what the controller pays from when the view is hidden, so what is
 * shown and what is paid stay the same.
 */
namespace Wendlow;

/// The final standings, and what the player has won.
public sealed class RaceToTheGateCollectView : GameEventPopupBaseView
{
    const float PanelHeight = 290;

    readonly PushButton _leave = new();
    readonly GatePicture _gate = new(400);
    readonly Image _missed = new(Picture.Shipped("airplane-departure")) { Height = 150, Fit = Fit.Inside, DieCut = true };

    public RaceToTheGateCollectView(ItemVisualsHandle rewardVisuals) : base(() => new RaceToTheGatePlayerItemView(rewardVisuals))
    {
        var rewards = new Row(Gaps.S) { Justify = Align.Center };
        CurrentRewards = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        RewardsContainer.Add(new Label { Text = Terms.Get("Gate/Won"), Style = Fonts.Heading, Align = Align.Center });
        RewardsContainer.Add(rewards);
        NoRewardsContainer.Add(_missed);
        NoRewardsContainer.Add(new Label { Text = Terms.Get("Gate/Missed"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true });
        // Both panels are anchored to the same place and not stacked, so they would cover each
        // other if shown together. The fixed height gives them their room.
        var outcome = new Node2D { Height = PanelHeight, Children = [RewardsContainer, NoRewardsContainer] };
        Popup = EventPopup(Terms.Get("Gate/Closed"), joinPage: [], leaderboardPage: [_gate, Standings, outcome, _leave]);
        // Leaving by this button counts as closing.
        CloseButtons.Add(_leave);
        // Starts in the state in which the end of the race is unknown.
        ShowRewards(null);
    }

    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Column RewardsContainer { get; } = new(Gaps.S) { Anchor = Anchor.FillAcross };
    public Column NoRewardsContainer { get; } = new(Gaps.S) { Anchor = Anchor.FillAcross };

    /// None while it is not known how the race has ended.
    public IReadOnlyList<IEconomyItem>? CachedRewards { get; private set; }

    /// Only beside the standings there is room for the large picture.
    protected override void FitWindow()
    {
        _gate.Active = Canvas.Wide;
        _missed.Active = !Canvas.Wide;
    }

    public void ShowRewards(IReadOnlyList<IEconomyItem>? rewards)
    {
        // Null and empty differ: null means that there is no result yet, an empty list that the
        // race has ended without a prize for her.
        CachedRewards = rewards;
        ShowOutcome(rewards, CurrentRewards, RewardsContainer, NoRewardsContainer, _leave);
    }
}
