namespace Wendlow;

/// Invites to a race, shows its five lanes, and how it has ended for the player.
public sealed class TrailmoorRaceView : GameEventPopupBaseView
{
    /// The podium takes the place of three lanes.
    const float StandHeight = 300, PodiumHeight = 518, PodiumReserve = 50;

    const int Lanes = 5;

    readonly Course _course;
    readonly Node2D _picture;
    readonly Column _goal = new() { Anchor = Anchor.FillBottom, Offset = new(0, Gaps.L) };

    public TrailmoorRaceView(RaceLook look, IReadOnlyList<BundleItem> rewards, ItemVisualsHandle rewardVisuals)
        : base(() => new TrailmoorRacePlayerItemView(rewardVisuals, look))
    {
        LocalizedString = look.Texts + "/Title";
        JoinButton = new PushButton(Terms.Get(look.Texts + "/Join"));
        JoinTimerText = new();
        TimerText = new();
        DescriptionParamsManager = new(look.Texts + "/Goal") { Align = Align.Center, Wrap = true };
        var invitation = new Label { Text = Terms.Get(look.Texts + "/Invitation"), Style = Fonts.Body, Align = Align.Center, Wrap = true };

        var stand = new Grandstand(rewards, rewardVisuals) { Anchor = Anchor.FillBottom, Height = StandHeight };
        GiftItemViews = stand.Gifts;
        PodiumImageRectTransform = Podium();
        Standings.Height = Lanes * (TrailmoorRacePlayerItemView.RowHeight + Gaps.XS) + Gaps.XS;
        _picture = new() { Height = StandHeight, Children = [PodiumImageRectTransform, stand] };
        TopBarRectTransform = new Sides(Gaps.S, LeftShare) { Anchor = Anchor.Fill, Right = [Standings], Children = [_picture, Standings] };
        LossPlacementText.Add(new Label { Text = Terms.Get("Race/Lost"), Style = Fonts.Heading.In(SKColors.White), Align = Align.Center, Wrap = true });
        _course = new() { Mask = true, Children = [TopBarRectTransform, LossPlacementText] };

        Rules = new Column(Gaps.M) { Children = [DescriptionParamsManager, Countdown(TimerText)] };
        Popup = EventPopup(title: "",
            joinPage: [look.Poster(), Countdown(JoinTimerText), invitation, JoinButton],
            leaderboardPage: [_course, Rules]);
        // Beside the lanes the stand is as wide as above them.
        Popup.Broad = 2120;
        Popup.Ribbon.Active = true;
        Popup.Ribbon.Width = 640;
        Popup.Ribbon.Add(TitleText);
        TitleText.SetGraphics(new(new(SKColors.White, SKColors.White), Hues.Event.Deep(0.62f), SKColors.Transparent));
    }

    public BigHeaderText TitleText { get; } = new() { Style = Fonts.Title.At(68), Margins = new(Gaps.L, 0, Gaps.L, Gaps.XS) };

    /// The key of the title.
    public string LocalizedString { get; }

    public LocalizedLabel DescriptionParamsManager { get; }

    /// The goal and the time that is left, for as long as she may still win.
    public Node2D Rules { get; }

    public LocalizedLabel PodiumPlacementParamsManager { get; } = new("Race/Placed") { Style = Fonts.Prize, Align = Align.Center };
    public Node2D PodiumPlacementText { get; } = new() { Anchor = Anchor.FillAcross, Height = 420, Active = false };
    public Card LossPlacementText { get; } = new() { Anchor = Anchor.At(0.5f, 0.2f), Pivot = new(0.5f), Width = 780, Tone = Hues.Night, Active = false };

    /// The stand with the prizes, and the lanes. It slides down and pulls the podium's picture behind it, so that her own lane stays in sight.
    /// In a wide window the podium is above the stand from the beginning, and the lanes are beside both.
    public Node2D TopBarRectTransform { get; }

    /// Where the bar rests: lowered as soon as the podium has something to say. It swings a little too far before, so the picture has a reserve.
    public Vector2 BarOffset => PodiumPlacementText.Active && !Canvas.Wide ? new(0, PodiumReserve - PodiumHeight) : default;

    public Node2D PodiumImageRectTransform { get; }
    public IReadOnlyList<GiftItemView> GiftItemViews { get; }

    public void ShowRules(bool shown)
    {
        Rules.Alpha = 1;
        Rules.Active = shown;
        FitCourse();
    }

    /// When all is decided, more lanes are seen instead.
    public void ReplaceRules() => ShowRules(false);

    protected override void FitWindow()
    {
        _picture.Height = Canvas.Wide ? Standings.Height : StandHeight;
        PodiumImageRectTransform.Height = Canvas.Wide ? Standings.Height - StandHeight + Gaps.XS : PodiumHeight;
        TopBarRectTransform.StopMoves();
        TopBarRectTransform.Offset = BarOffset;
        FitCourse();
        LossPlacementText.Anchor = Anchor.At(Canvas.Wide ? LeftShare / 2 : 0.5f, 0.2f);
        Rules.MoveTo(Canvas.Wide ? _goal : _course.Parent!);
        DescriptionParamsManager.Style = Canvas.Wide ? Fonts.Body.In(SKColors.White) : Fonts.Body;
    }

    /// In an upright window there is room for one more lane in the place of the rules.
    void FitCourse() => _course.MinHeight = Rules.Active || Canvas.Wide
        ? 0
        : StandHeight + Gaps.S + Standings.Height + TrailmoorRacePlayerItemView.RowHeight + Gaps.XS;

    Node2D Podium()
    {
        var podium = new EventScenery(Hues.Event, groundHeight: 0)
        {
            Sky = Hues.Event,
            Anchor = Anchor.FillBottom,
            Height = PodiumHeight,
            Offset = new(0, StandHeight - Gaps.XS),
            Mask = true,
        };
        var rays = new Rays { Anchor = Anchor.Center, Size = new(PodiumHeight) };
        PodiumPlacementParamsManager.Anchor = Anchor.FillBottom;
        PodiumPlacementText.Add(rays);
        PodiumPlacementText.Add(PodiumPlacementParamsManager);
        podium.Add(PodiumPlacementText);
        podium.Put("trophy", 0.5f, 200, 254);
        podium.Add(_goal);
        return podium;
    }

    sealed class Course : Node2D
    {
        protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Card);
    }
}
