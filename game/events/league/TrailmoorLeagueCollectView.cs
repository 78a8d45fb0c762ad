/*
 * Builds the popup that closes a season and switches what it shows. Both of its pages lie on the
 * popup's leaderboard page, and ShowPage lets one of them be seen at a time. ShowRewards keeps the
 * result: null means that none is known yet, an empty list that the season is over without a gift.
 * The controller fills in the standings, shows the rewards, and turns to the second page once they
 * are paid.
 */
namespace Wendlow;

/// The end of a season on two pages: the final table with her gift, then the rank that it has brought her.
public sealed class TrailmoorLeagueCollectView : GameEventPopupBaseView
{
    const float OutcomeHeight = 190;

    readonly PushButton _continue = new();

    public TrailmoorLeagueCollectView(ItemVisualsHandle rewardVisuals) : base(() => new GameEventPlayerItemView(rewardVisuals))
    {
        PromotionMarkerTemplate = ZoneMarker.Promotion;
        RelegationMarkerTemplate = ZoneMarker.Relegation;
        Table = new(this);
        CurrentRewards = new(RewardsContainer, () => ItemTemplates.Reward(rewardVisuals));
        ContinueButtons = [_continue];
        Standings.Height -= Sizes.Row + Gaps.XS;
        var outcome = new Row(Gaps.L) { Height = OutcomeHeight, Justify = Align.Center, Children = [RankParams, RewardsContainer, NoRewardsContainer] };
        // Standings and the button stand in both lists on purpose: Beside looks for the right-hand
        // nodes among the parts, and without a match it would lay out one plain column.
        CollectPanel = Beside([Standings], [CollectPanelRankLayout, Standings, outcome, _continue]);
        RankChangeStatusRoot = new Hollow { Padding = Gaps.M, Children = [RankChangeStatusText] };
        Node2D[] rank = [RankChangeStatusRoot, RankContinueButton];
        RankStatePanel = Beside(rank, [new LadderStage(RankStatePanelRankLayout), .. rank]);
        // Neither panel is the bare Standings, so the popup stacks the two in a plain column; the
        // split for a wide window happens inside each panel.
        Popup = EventPopup(Terms.Get("League/SeasonOver"), joinPage: [], leaderboardPage: [CollectPanel, RankStatePanel]);
        // Comes after Popup is set, because it switches the popup's cross.
        ShowRewards(null);
    }

    public LeagueTable Table { get; }
    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Node2D CollectPanel { get; }
    public Node2D RankStatePanel { get; }
    public TrailmoorLeagueRankLayout CollectPanelRankLayout { get; } = Ladders.Overview();
    public TrailmoorLeagueRankLayout RankStatePanelRankLayout { get; } = Ladders.CloseUp();

    public TrailmoorLeagueRankLayout RankLayout => CollectPanel.Active ? CollectPanelRankLayout : RankStatePanelRankLayout;

    public LocalizedLabel RankParams { get; } = new("League/YourPlace") { Style = Fonts.Title };
    public Row RewardsContainer { get; } = new(Gaps.S);
    public Label NoRewardsContainer { get; } = new() { Text = Terms.Get("League/NoReward"), Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Width = 300 };
    public Label RankChangeStatusText { get; } = new() { Style = Fonts.Heading, Align = Align.Center, Wrap = true };
    public Node2D RankChangeStatusRoot { get; }
    public string? RankUpTerm { get; init; } = "League/Up";
    public string? RankSameTerm { get; init; } = "League/Same";
    public string? RankDownTerm { get; init; } = "League/Down";
    public IReadOnlyList<VistrelButton> ContinueButtons { get; }
    public VistrelButton RankContinueButton { get; } = new PushButton(Terms.Get("League/Onwards"));

    /// None while it is not known how the season has ended.
    public IReadOnlyList<IEconomyItem>? CachedRewards { get; set; }

    /// While a result waits on the first page there is no cross: the way out leads over the second.
    public void ShowRewards(IReadOnlyList<IEconomyItem>? rewards)
    {
        CachedRewards = rewards;
        // Null hides both the gifts and the word of comfort, an empty list shows the comfort, and
        // a filled one shows the gifts.
        ShowOutcome(rewards, CurrentRewards, RewardsContainer, NoRewardsContainer, _continue);
        RankParams.Active = rewards != null;
        Popup.Close.Active = rewards == null;
    }

    public void ShowPage(bool second)
    {
        // The second page says where she stands now, not once more that the season is over.
        Popup.Title = Terms.Get(second ? "TrailmoorLeague/Division" : "League/SeasonOver");
        CollectPanel.Active = !second;
        RankStatePanel.Active = second;
        // Only ever turns the cross on. Going back to the first page leaves it as it is, so there
        // ShowRewards has to decide.
        Popup.Close.Active |= second;
    }

    public void HideRankChangeStatus() => ShowStatus("");

    public void SetRankChangeStatus(int delta, string? rankName)
    {
        // The delta is the new level less the old: from 3 to 4 gives 1 and the term for rising,
        // from 3 to 3 gives 0 and the one for staying.
        var term = delta > 0 ? RankUpTerm : delta < 0 ? RankDownTerm : RankSameTerm;
        // A term left null or empty hides the whole message, and a null rank name just drops the
        // placeholder.
        ShowStatus(string.IsNullOrEmpty(term) ? "" : Terms.Get(term).Replace("[rank]", rankName));
    }

    void ShowStatus(string text)
    {
        RankChangeStatusText.Text = text;
        RankChangeStatusText.Active = text != "";
        RankChangeStatusRoot.Active = text != "";
    }
}
