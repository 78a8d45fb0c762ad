/*
 * Lays out the popup with the chest's result: the team, the tier marks, the chest beside its
 * rewards, the standings and one button. The constructor builds the nodes once, and `ShowResult`
 * fills them. The controller calls that with no standing at first, and again once the players are
 * fetched.
 */
namespace Wendlow;

/// How full the team's chest has become, and what is in it for the player.
public sealed class TeamChestCollectView : GameEventPopupBaseView
{
    readonly TeamHeading _heading = new();
    readonly TierMarks _marks;
    readonly PushButton _open = new();

    public TeamChestCollectView(IReadOnlyList<TierItem> tiers, ItemVisualsHandle rewardVisuals) : base(() => new TeamChestPlayerView(rewardVisuals))
    {
        _marks = new(tiers);
        _heading.AddFigure(Icons.EventScore, ProgressText);
        var rewards = new Row(Gaps.S);
        CurrentRewards = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        Standings.Height = 4.6f * (Sizes.Row + Gaps.XS);
        var contents = new Row(Gaps.L) { Justify = Align.Center, Children = [RewardImage, rewards] };
        Popup = EventPopup(Terms.Get("TeamChest/Title"), joinPage: [], leaderboardPage: [_heading, _marks, contents, Standings, _open]);
        Popup.Cover.IsClear = true;
        // Collecting is the same as closing: the button has no payment of its own, because the
        // controller pays while the popup hides.
        CloseButtons.Add(_open);
    }

    public Label ProgressText { get; } = new() { Style = Fonts.Heading };
    public Image RewardImage { get; } = new() { Size = new(260), Fit = Fit.Inside, DieCut = true, Solid = false };
    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Image TeamBadge => _heading.Badge;
    public Label TeamName => _heading.TeamName;

    /// Without a standing as long as it is not known how the event has ended.
    public void ShowResult(ChestStanding? standing, IReadOnlyList<IEconomyItem> rewards, WendlowTeamData? team)
    {
        // A null standing ticks no mark, and further down it removes the picture and leaves the
        // total blank, as null interpolates to empty text.
        _marks.Show(standing?.Reached ?? 0);
        CurrentRewards.Init(rewards, initDirectly: true);
        RewardImage.Picture = standing?.Shown.TierVisualConfigs[0].Icon;
        ProgressText.Text = $"{standing?.Total}";
        _heading.Show(team);
        _open.Text = Terms.Get(rewards.Count > 0 ? "Events/Collect" : "Continue");
    }
}
