/*
 * Shows the final standings of a far place and works out what the team has won there. Init clears
 * the view, shows the place, asks for the standings and from them fills podium, own row and
 * rewards; the mates follow on their own. Three outcomes are kept apart: no answer, which leaves
 * the rewards unknown, an empty list, and a list with or without the player's team. Each Init
 * takes a new number from _requests, by which late answers of an earlier one are dropped.
 */
namespace Wendlow;

/// How a week at a far place has ended: the best teams, what each mate has brought, and what the team has won.
public sealed class StarDestinationCollectView : TeamListsView
{
    const float ListHeight = 520, OutcomeHeight = 270;

    readonly DestinationBanner _headerBackground = new();
    readonly BigHeaderText _bigHeaderText = new(size: 52) { Margins = new(Gaps.M, 0, DestinationBanner.PictureRoom, 0) };
    readonly TopThreePodium _topThreePodium = new();
    readonly StarDestinationToplistCellView _myTeamItem = new() { Touchable = false };
    readonly Row _tierMarks = new(Gaps.XS);
    readonly List<Node2D> _tierTicks = [];
    readonly PushButton _leave = new();
    readonly LoadingIcon _loading = new();
    readonly Label _noAnswer = new() { Text = Terms.Get("Events/NoStandings"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
    readonly Newest _requests = new();
    BackgroundImageCache _backgroundImageCache = null!;

    public StarDestinationCollectView(ItemVisualsHandle rewardVisuals) : base(rewardVisuals)
    {
        var rewards = new Row(Gaps.S) { Justify = Align.Center };
        CurrentRewards = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        ExtraReward = ItemTemplates.Reward(rewardVisuals);
        ExtraReward.Active = false;
        ExtraRewardStateChanger = new(new SetEnabledStateSwitcher(ExtraReward, true, true, true, false))
        {
            CurrentState = GameEventListItemView.Placement.None,
        };
        RewardsContainer.Add(new Row(Gaps.S) { Justify = Align.Center, Children = [ProgressText, _tierMarks] });
        RewardsContainer.Add(new Row(Gaps.S) { Justify = Align.Center, Children = [rewards, ExtraReward] });
        NoRewardsContainer.Add(RewardImage);
        NoRewardsContainer.Add(new Label { Text = Terms.Get("StarDestinations/Missed"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true });
        _headerBackground.Add(_bigHeaderText);
        RacePage.Add(new Hollow { Anchor = Anchor.Fill, Justify = Align.End, Children = [_topThreePodium, _myTeamItem] });
        CrewPage.Add(Crew);
        Crew.Height = ListHeight;
        Crew.Content.Touchable = false;

        var lists = new Node2D { Height = ListHeight, Children = [RacePage, CrewPage] };
        var outcome = new Node2D { Height = OutcomeHeight, Children = [RewardsContainer, NoRewardsContainer, _noAnswer, _loading] };
        Popup = EventPopup(Terms.Get("StarDestinations/Result"), joinPage: [],
            leaderboardPage: [_headerBackground, Tabs, lists, outcome, _leave],
            right: [Tabs, lists]);
        CloseButtons.Add(_leave);
        SetPopupView(EventPopupType.LeaderboardPopup, animated: false);
        // Comes last, since Clear goes through ShowRewards, which uses the CurrentRewards set
        // above.
        Clear();
    }

    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Column RewardsContainer { get; } = new(Gaps.S) { Anchor = Anchor.FillAcross };
    public Column NoRewardsContainer { get; } = new(Gaps.S) { Anchor = Anchor.FillAcross };
    public Label ProgressText { get; } = new() { Text = Terms.Get("StarDestinations/Won"), Style = Fonts.Heading, Align = Align.Center };
    public Image RewardImage { get; } = new(Icons.Gift) { Height = 130, Fit = Fit.Inside, DieCut = true, Alpha = 0.45f };
    public Image TeamBadge => _myTeamItem.TeamAvatarImage;
    public Label TeamName => _myTeamItem.TeamNameText;

    /// A cell beside the rewards, for a prize that goes with a place on the podium. No far place has one yet.
    public EconomyItemQuantityView ExtraReward { get; }

    public StateChanger<GameEventListItemView.Placement> ExtraRewardStateChanger { get; }

    /// None while it is not known how the week has ended.
    public List<IEconomyItem>? RewardItems { get; private set; }

    /// The teams by which the rewards were worked out, the best first.
    public IReadOnlyList<WendlowEventTeamUserData> Teams { get; private set; } = [];

    /// By the team's score; without a team there, by the last goal that she saw it reach.
    public static List<IEconomyItem> GetRewards(SpecialDestinationBackendData data, StarDestinationItemConfig itemConfig, WendlowEventTeamUserData? myTeam) =>
        data.GetDestinationRewards().ReachedBy(myTeam != null ? (int)myTeam.Score : Wallet.Economy.AmountOf(itemConfig));

    public async Task Init(SpecialDestinationBackendData sdData, BackgroundImageCache backgroundImageCache)
    {
        // Begun before anything is shown, so that an Init for another place makes this one stop
        // after its wait for the standings.
        var wanted = _requests.Begin(this);
        // LoadImage reads this field, so it has to be set before the call below.
        _backgroundImageCache = backgroundImageCache;
        Clear();
        LoadImage(sdData.ListImageUrl);
        ShowPlace(sdData);

        _loading.SetLoading(true);
        var teams = await sdData.GetFinalStandings();
        if (!wanted())
            return;
        _loading.SetLoading(false);
        // Null means that the service gave no answer: the notice shows and RewardItems stays null.
        // An empty list is an answer and goes on to the rewards.
        _noAnswer.Active = teams == null;
        if (teams == null)
            return;

        // In these standings PlayerId holds the id of a team, so it is compared with TeamId.
        var own = teams.Find(team => team.PlayerId == WendlowManager.TeamsManager.TeamId);
        await ShowTeams(teams, own);
        var points = new StarDestinationItemConfig(Wallet.Economy, sdData.Name, sdData.GetDestinationRewards());
        // Registered before GetRewards, which asks the wallet for the amount of this item when the
        // team is not in the list.
        points.Register();
        ShowRewards(GetRewards(sdData, points, own));
        // Only a team in the standings has mates to show. The check goes along, so that a list
        // arriving late is dropped too.
        if (own != null)
            ShowMates(own, wanted).Forget();
    }

    public void LoadImage(string? url) => _headerBackground.LoadImage(url, _backgroundImageCache);

    /// <summary>
    /// The own row has three cases. A team in the list gets its index, counted from 0, so the third
    /// team gets 2. If others are listed but not hers, her present team is shown as Unranked. With
    /// an empty list or no team the row is hidden. Fewer than three teams simply give the podium a
    /// shorter list.
    /// </summary>
    public Task ShowTeams(List<WendlowEventTeamUserData> teams, WendlowEventTeamUserData? own)
    {
        Teams = teams;
        var entry = own ?? (teams.Count > 0 && WendlowManager.TeamsManager.MyTeam is { } hers ? new(hers) : null);
        _myTeamItem.Active = entry != null;
        if (entry != null)
            _myTeamItem.Init(entry, own == null ? StarDestinationToplistCellView.Unranked : teams.IndexOf(own));
        return _topThreePodium.Init([.. teams.Take(3)]);
    }

    /// `reached` holds the item of each goal.
    public void ShowRewards(List<IEconomyItem>? reached)
    {
        // Counted before the merge, because items of one type are joined: three goals that give
        // two kinds of item make three marks but two rewards. Null gives no marks.
        MarkTiers(reached?.Count ?? 0);
        var rewards = reached?.MergedByType();
        RewardItems = rewards;
        ShowOutcome(rewards, CurrentRewards, RewardsContainer, NoRewardsContainer, _leave);
    }

    /// The column beside the standings is narrower. There the marks overlap.
    protected override void FitWindow()
    {
        ProgressText.Style = Canvas.Wide ? Fonts.Label : Fonts.Heading;
        _tierMarks.Gap = Canvas.Wide ? -Gaps.M : Gaps.XS;
    }

    /// <summary>
    /// Old marks are destroyed and the list emptied first, so the loop starts from 0 and adds
    /// exactly `count` new ones.
    /// </summary>
    void MarkTiers(int count)
    {
        _tierTicks.ForEach(mark => mark.Destroy());
        _tierTicks.Clear();
        while (_tierTicks.Count < count)
            _tierTicks.Add(_tierMarks.Add(new CheckMark()));
    }

    /// <summary>
    /// Brings the view back to the state in which nothing is known: no teams, no mates, null
    /// rewards and the race list in front. The constructor and each Init start from it, so nothing
    /// of an earlier place stays in sight.
    /// </summary>
    void Clear()
    {
        _noAnswer.Active = false;
        TeamMatesItemViewPool.Clear();
        ShowTeams([], null).Forget();
        ShowRewards(null);
        ShowList(Wendlow.TopListType.Race);
    }

    void ShowPlace(SpecialDestinationBackendData place)
    {
        _headerBackground.SetColor(place.CityColor);
        // The title is escaped, so that only the size tag acts as markup.
        _bigHeaderText.SetText($"<size=140%>{Label.Escape(place.Title ?? "")}</size>\n{Terms.Get("Toplist")}");
    }

    /// The rewards do not wait for this list.
    async Task ShowMates(WendlowEventTeamUserData entry, Func<bool> wanted)
    {
        var teams = WendlowManager.TeamsManager;
        // The entry was found by TeamId, so MyTeam is the same team; it is fetched by id only when
        // it is not at hand. Both calls run inside one Ask.
        var members = await ServiceCalls.Ask(async () => await teams.GetPlayers((teams.MyTeam ?? await teams.GetTeam(entry.PlayerId!))?.Players));
        // Without members, or after a newer Init, the list stays as Clear left it.
        if (members != null && wanted())
            ShowCrew(members, entry);
    }
}
