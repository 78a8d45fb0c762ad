namespace Wendlow;

/// The card over the board of a far place: the team, the time that is left, its score, and three ways to look closer.
public sealed class StarDestinationTopView : View
{
    const float FadeSeconds = 0.2f, ToolSize = 84;

    readonly StarDestinationScoreView _scoreView;
    readonly Label _teamName = new() { Style = Fonts.Label, Grow = 1 };
    readonly Image _teamIcon = new() { Size = new(72), Fit = Fit.Inside, DieCut = true, Solid = false };
    readonly TimerText _timerText = new();
    HomeViewController _homeViewController = null!;
    StarDestinationItemConfig _itemConfig = null!;
    Task _display = Task.CompletedTask;

    public StarDestinationTopView(ItemVisualsHandle rewardVisuals, MoveTargetHandle? pointsFlyTo)
    {
        _scoreView = new(rewardVisuals) { RewardTarget = ToastButton, InfoButton = RewardsButton };
        _scoreView.Find<ScoreSlider>()!.Handle.Add(new MoveTargetScript(pointsFlyTo));
        var time = new Chip(_timerText) { Tone = Hues.Night, Width = 180 };
        var head = new Row(Gaps.S) { Children = [_teamIcon, _teamName, time, RewardsButton, ToplistButton, ToastButton] };
        // Side by side they leave the board's far tiles free.
        var page = new Sides(Gaps.XS, leftShare: 0.46f) { Justify = Align.Center, Right = [_scoreView], Children = [head, _scoreView] };
        Anchor = Anchor.FillTop;
        Children = [new Card(Gaps.XS) { Solid = true, Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.S + Gaps.XS), Children = [page] }];
    }

    public ToolButton RewardsButton { get; } = Tool(Picture.Shipped("clipboard"), Hues.Info);
    public ToolButton ToplistButton { get; } = Tool(Picture.Shipped("trophy"), Hues.Info);

    /// Holds what the team has won so far.
    public ToolButton ToastButton { get; } = Tool(Icons.Gift, Hues.Event);

    public async Task Init(HomeViewController homeViewController, StarDestinationItemConfig itemConfig, StarDestinationEventContent eventContent,
        SpecialDestinationConfig currentStarDestinationConfig, WendlowTeamData teamData)
    {
        _homeViewController = homeViewController;
        _itemConfig = itemConfig;
        _scoreView.Init(itemConfig, eventContent);
        _scoreView.SetupRewards(fromZero: true);
        Show(default).Forget();
        await DisplayRewards();
        _teamName.Text = teamData.Name ?? "";
        _teamIcon.Picture = await WendlowManager.TeamsManager.GetTeamAvatarSprite(teamData.Avatar);
        _timerText.OnFinished = TimerFinished;
        _timerText.Init(currentStarDestinationConfig.Data.EndTime.ToUtcDateTime());
    }

    /// The points of a quick next round wait for those before them, or a goal would play twice.
    public Task UpdateScore()
    {
        return _display = After(_display);

        async Task After(Task earlier)
        {
            await earlier.Settled();
            _scoreView.SetupRewards(fromZero: false);
            await DisplayRewards();
        }
    }

    public List<IEconomyItem> GetRewards(int score) => _itemConfig.TiersList.ReachedBy(score);

    /// A round that is under way is played to its end first.
    public void TimerFinished() => _homeViewController.QueueTravelBackFromSD();

    public void ClearCallback()
    {
        _timerText.OnFinished = null;
        _scoreView.Stop();
    }

    public override async Task Show(CancellationToken token)
    {
        Active = true;
        await this.FadeTo(1, FadeSeconds).Ended;
        Interactive = true;
        Touchable = true;
    }

    /// It stays in sight: it is the page that moves it away.
    public override Task Hide(CancellationToken token)
    {
        Interactive = false;
        Touchable = false;
        return this.FadeTo(1, FadeSeconds).Ended;
    }

    /// The buttons in the upper right corner reach down beside it. In a wide window it is smaller, or it would cover a piece on the farthest tile.
    protected override void FitWindow()
    {
        Margins = new(Gaps.M, 0, Canvas.Wide ? Gaps.M : Sizes.Tool + Gaps.XS, 0);
        Offset = new(0, Canvas.Wide ? Gaps.S : 0);
        Scale = new(Canvas.Wide ? 0.89f : 1);
    }

    async Task DisplayRewards()
    {
        ToastButton.Enabled = GetRewards(_scoreView.Score).Count > 0;
        await _scoreView.DisplayRewards();
    }

    static ToolButton Tool(Picture icon, SKColor tone) => new(icon, tone) { Size = new(ToolSize) };
}
