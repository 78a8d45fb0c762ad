/*
 * Lays out the closing popup: the team's heading with its score, the two tabbed lists, and under
 * them either the rewards or a consolation picture. The constructor builds all of it. The
 * controller then fills it through ShowResult, SetTopTeamRewards and the inherited ShowCrew, and
 * may call ShowResult again once the outcome is known.
 */
namespace Wendlow;

/// The final standings of the team race, and what the player has won by them.
public sealed class TeamRaceCollectView : TeamListsView
{
    const float PanelHeight = 270;

    readonly TeamHeading _heading = new();
    readonly PushButton _leave = new();

    public TeamRaceCollectView(ItemVisualsHandle rewardVisuals) : base(rewardVisuals)
    {
        _heading.AddFigure(Icons.EventScore, ProgressText);
        RacePage.Add(Standings);
        CrewPage.Add(Crew);
        var rewards = new Row(Gaps.S) { Justify = Align.Center };
        CurrentRewards = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        RewardsContainer.Add(new Label { Text = Terms.Get("TeamRace/Won"), Style = Fonts.Heading, Align = Align.Center });
        RewardsContainer.Add(rewards);
        NoRewardsContainer.Add(new PelotonPicture(rider: 120) { Height = 190 });
        NoRewardsContainer.Add(new Label { Text = Terms.Get("TeamRace/Missed"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true });
        // Room for 4.6 rows with their gaps, so a fifth row is visibly cut off.
        var lists = new Node2D { Height = 4.6f * (Sizes.Row + Gaps.XS), Children = [RacePage, CrewPage] };
        // Both panels lie in one box of fixed height, so the button below keeps its place
        // whichever is shown.
        var outcome = new Node2D { Height = PanelHeight, Children = [RewardsContainer, NoRewardsContainer] };
        Popup = EventPopup(Terms.Get("TeamRace/Over"), joinPage: [],
            leaderboardPage: [_heading, Tabs, lists, outcome, _leave],
            right: [Tabs, lists]);
        CloseButtons.Add(_leave);
    }

    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Label ProgressText { get; } = new() { Style = Fonts.Heading };
    public Image TeamBadge => _heading.Badge;
    public Label TeamName => _heading.TeamName;
    public Column RewardsContainer { get; } = new(Gaps.S) { Anchor = Anchor.FillAcross };
    public Column NoRewardsContainer { get; } = new(Gaps.S) { Anchor = Anchor.FillAcross };

    /// Every place shows its gift here, also that of a team without points.
    public void SetTopTeamRewards(IReadOnlyList<RemoteJsonItemBundle?>? teamRewards)
    {
        // Rows and bundles are paired by position, up to the shorter of the two. A null bundle
        // still uses up its place: with [a, null, c] the third row gets c and the second is left
        // as it was.
        foreach (var (row, bundle) in PlayerItemViewPool.GetItemViews().OfType<StandingsRow>().Zip(teamRewards ?? []))
            if (bundle != null)
                row.SetReward(bundle);
    }

    /// Without rewards as long as it is not known how the race has ended.
    public void ShowResult(IReadOnlyList<IEconomyItem>? rewards, long? score, WendlowTeamData? team)
    {
        ShowOutcome(rewards, CurrentRewards, RewardsContainer, NoRewardsContainer, _leave);
        // A null score gives an empty text, not a zero.
        ProgressText.Text = $"{score}";
        _heading.Show(team);
    }
}
