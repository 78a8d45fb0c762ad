namespace Wendlow;

/// What lies round the board: a row of buttons under the balances, and a column at either edge for what runs right now.
public sealed partial class HomeTabView : BaseTabView
{
    public const float StarDestinationTopHeight = 320, BannerWidth = 640;

    const float Edge = 32, ColumnTop = Sizes.Balances + Sizes.Tool + Gaps.L;
    const float Slide = 0.3f, Pop = 0.2f, Away = 490, FeatureInterval = 0.1f;

    readonly UpperRow _topHUD;
    readonly Image _ticket =
        new(Icons.Ticket) { DieCut = true, Solid = false, Anchor = Anchor.At(0.75f, 0.85f), Pivot = new(0.5f), Size = new(84), Active = false };
    readonly Chip _flyOn = new() { Tone = Hues.Go, Anchor = Anchor.Bottom, Pivot = new(0.5f), Height = 46, Active = false };

    public HomeTabView(PrefabSource? leftButtons = null, PrefabSource? rightButtons = null)
    {
        LeftHUD = new(leftButtons) { Anchor = Anchor.TopLeft, Pivot = new(0, 1) };
        RightHUD = new(rightButtons) { Anchor = Anchor.TopRight, Pivot = new(1, 1) };
        Solid = false;
        WorldButton.Add(_ticket);
        WorldButton.Add(_flyOn);
        WorldButton.Add(TicketTarget);
        TopLeft = new(Gaps.S)
        {
            Anchor = Anchor.Left,
            Pivot = new(0, 0.5f),
            Offset = new(Edge, 0),
            Children = [new TravelButtonView(WorldButton), QuestsButton, SpinWheelButton],
        };
        TopRight = new(Gaps.S)
        {
            Anchor = Anchor.Right,
            Pivot = new(1, 0.5f),
            Offset = new(-Edge - Sizes.Tool, 0),
            Children = [InviteFriendsButton, LeaderboardButton],
        };
        _topHUD = new(this)
        {
            Anchor = Anchor.FillTop,
            Height = Sizes.Tool,
            Children = [TopLeft, TopRight, Banners],
        };
        Children = [new Spread { Children = [LeftHUD, RightHUD, _topHUD, StarDestinationTop] }];
        HasTicketStateChanger = new(
            new SetEnabledStateSwitcher(_ticket, false, true, true) { Duration = 0 },
            new SetEnabledStateSwitcher(_flyOn, false, true, true) { Duration = 0 });
        ChooseCityEnabled = new(new SetI2TermStateSwitcher(_flyOn.Find<Label>()!, "Home/FlyOn", "Home/ChooseCity") { Duration = 0 });
        ChooseCityEnabled.SetState(false, force: true);
        StarDestinationTop.SetCanvasGroupEnabled(false);
    }

    /// What is covered by a folded column, from the window's upper corners on.
    public static Vector2 ColumnReach =>
        Canvas.Closeup * (HUDColumn.FoldedSize(IsOverBoard) + new Vector2(Edge - HUDColumn.Overhang, ColumnTop));

    /// Down to here the row under the balances covers the board.
    public static float UpperRowFoot => Canvas.Closeup * (UpperRowTop + Sizes.Tool);

    /// Looks at the world, or flies on.
    public ToolButton WorldButton { get; } = new(Picture.Shipped("world-map"), Hues.Paper);

    public ToolButton QuestsButton { get; } = new(Picture.Shipped("clipboard"), Hues.Paper);
    public HUDButtonSpinWheel SpinWheelButton { get; } = new() { Active = false };
    public ToolButton InviteFriendsButton { get; } = new(Picture.Shipped("love-letter"), Hues.Paper) { Active = false };
    public ToolButton LeaderboardButton { get; } = new(Picture.Shipped("trophy"), Hues.Paper) { Active = false };

    /// Counts the quests that can be claimed.
    public NotificationItem NotificationItem => QuestsButton.Badge;

    public MoveTargetScript TicketTarget { get; } = new();

    public StateChanger<HasTicketState> HasTicketStateChanger { get; }
    public BoolStateChanger ChooseCityEnabled { get; }
    public Row TopLeft { get; }
    public Row TopRight { get; }
    public HUDColumn LeftHUD { get; }
    public HUDColumn RightHUD { get; }

    /// What is on sale, in a line beside the passport's panel.
    public Node2D Banners { get; } =
        new() { Anchor = Anchor.Left, Pivot = new(0, 0.5f), Size = new(BannerWidth, SlimBannerItemView.LineHeight), Active = false };

    /// The place of the bar that stands over the board of a far place.
    public Node2D StarDestinationTop { get; } =
        new() { Anchor = Anchor.FillTop, Offset = new(0, -Sizes.Balances), Height = StarDestinationTopHeight, Shift = new(0, Away) };

    /// Runs ten times a second, also while another page of the home screen is the current one.
    public Action? UpdateFeatures { get; set; }

    public Action? UpdateOnEnable { get; set; }

    /// The room at either side of an upright canvas.
    static float Aside => Canvas.Wide ? 0 : (Canvas.WindowWidth - Canvas.Width) / 2;

    /// In a wide window the row stands closer to the balances, or it would cover a piece on the far tiles.
    static float UpperRowTop => Sizes.Balances + (Canvas.Wide ? -Gaps.XS : Gaps.S);

    static bool IsOverBoard => !Canvas.Wide && Aside < HUDColumn.FullWidth;

    public Task HideUI() => SlideHUD(1, Ease.InBack);

    public void ShowUI() => SlideHUD(0, Ease.OutBack).Forget();

    public Task ShowStarDestinationUI()
    {
        ScaleTopButtons(0);
        StarDestinationTop.SetCanvasGroupEnabled(true);
        return StarDestinationTop.ShiftTo(Vector2.Zero, Slide, Ease.OutBack).Ended;
    }

    public async Task HideStarDestinationUI()
    {
        await StarDestinationTop.ShiftTo(new(0, Away), Slide, Ease.InBack).Ended;
        StarDestinationTop.SetCanvasGroupEnabled(false);
        ScaleTopButtons(1);
    }

    protected override void Appeared()
    {
        Every(FeatureInterval, () => Guard.CallAll(UpdateFeatures));
        UpdateOnEnable?.Invoke();
    }

    /// Beside an upright canvas the buttons make way, so that the board lies free between them.
    protected override void FitWindow()
    {
        _topHUD.Offset = new(0, -UpperRowTop);
        _topHUD.Margins = new(-Aside, 0);
        LeftHUD.Offset = new(Edge - HUDColumn.Overhang - Aside, -ColumnTop);
        RightHUD.Offset = new(HUDColumn.Overhang - Edge + Aside, -ColumnTop);
        LeftHUD.IsOverBoard = RightHUD.IsOverBoard = IsOverBoard;
    }

    protected override void SetInView(bool inView)
    {
        BoardCamera.Instance?.SetRenderingEnabled(inView);
        base.SetInView(inView);
    }

    /// In a wide window the columns would still be seen beside the canvas, so they fade as well.
    Task SlideHUD(float away, Ease ease)
    {
        LeftHUD.ShiftTo(new(-away * Away / 2, 0), Slide, ease);
        RightHUD.ShiftTo(new(away * Away / 2, 0), Slide, ease);
        foreach (var column in new[] { LeftHUD, RightHUD })
            column.DOFadeCanvasGroupEnabled(away == 0, Slide);
        _topHUD.FadeTo(1 - away, 0.1f);
        return _topHUD.ShiftTo(new(0, away * Away), Slide, ease).Ended;
    }

    void ScaleTopButtons(float scale)
    {
        WorldButton.ScaleTo(scale, Pop, Ease.InOutSine);
        PassportHUDView?.ScaleTo(scale, Pop, Ease.InOutSine);
        QuestsButton.ScaleTo(scale, Pop, Ease.InOutSine);
    }
}
