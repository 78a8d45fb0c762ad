namespace Wendlow;

/// Invites to a race, shows its five lanes, and how it has ended for the player.
public sealed class TrailmoorRaceView : GameEventPopupBaseView
{
    /// The podium takes the place of three lanes.
    const float StandHeight = 300, PodiumHeight = 518;

    const int Lanes = 5;

    readonly Course _course;

    public TrailmoorRaceView(RaceLook look, IReadOnlyList<BundleItem> rewards, ItemVisualsHandle rewardVisuals)
        : base(() => new TrailmoorRacePlayerItemView(rewardVisuals, look))
    {
        LocalizedString = look.Texts + "/Title";
        JoinButton = new PushButton(Terms.Get(look.Texts + "/Join"));
        JoinTimerText = new();
        TimerText = new();
        DescriptionParamsManager = new(look.Texts + "/Goal") { Style = Fonts.Body, Align = Align.Center, Wrap = true };
        var invitation = new Label { Text = Terms.Get(look.Texts + "/Invitation"), Style = Fonts.Body, Align = Align.Center, Wrap = true };

        var stand = new Grandstand(rewards, rewardVisuals) { Anchor = Anchor.FillTop, Height = StandHeight };
        GiftItemViews = stand.Gifts;
        PodiumImageRectTransform = Podium();
        Standings.Height = Lanes * (TrailmoorRacePlayerItemView.RowHeight + Gaps.XS) + Gaps.XS;
        var lanes = new Column { Padding = new(0, StandHeight + Gaps.S, 0, 0), Children = [Standings] };
        TopBarRectTransform = new() { Anchor = Anchor.Fill, Children = [lanes, PodiumImageRectTransform, stand] };
        LossPlacementText.Add(new Label { Text = Terms.Get("Race/Lost"), Style = Fonts.Heading.In(SKColors.White), Align = Align.Center, Wrap = true });
        _course = new() { Mask = true, Children = [TopBarRectTransform, LossPlacementText] };

        Rules = new Column(Gaps.M) { Children = [DescriptionParamsManager, Countdown(TimerText)] };
        Popup = EventPopup(title: "",
            joinPage: [look.Poster(), Countdown(JoinTimerText), invitation, JoinButton],
            leaderboardPage: [_course, Rules]);
        // All lanes are in sight, so that the card is high and cannot grow as much as others.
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
    public Node2D TopBarRectTransform { get; }

    public Node2D PodiumImageRectTransform { get; }
    public IReadOnlyList<GiftItemView> GiftItemViews { get; }

    public void ShowRules(bool shown)
    {
        _course.MinHeight = 0;
        Rules.Alpha = 1;
        Rules.Active = shown;
    }

    /// When all is decided, more lanes are seen instead.
    public void ReplaceRules()
    {
        if (!Rules.Active)
            return;
        _course.MinHeight = Rules.To(_course, new(0, Rules.Area.Height)).Y;
        Rules.Active = false;
    }

    Node2D Podium()
    {
        var podium = new EventScenery(Hues.Event, groundHeight: 0)
        {
            Sky = Hues.Event,
            Anchor = Anchor.FillTop,
            Pivot = new(0.5f, 0),
            Height = PodiumHeight,
            Offset = new(0, -Gaps.XS),
            Mask = true,
        };
        var rays = new Rays { Anchor = Anchor.Center, Size = new(PodiumHeight) };
        PodiumPlacementParamsManager.Anchor = Anchor.FillBottom;
        PodiumPlacementText.Add(rays);
        PodiumPlacementText.Add(PodiumPlacementParamsManager);
        podium.Add(PodiumPlacementText);
        podium.Put("trophy", 0.5f, 200, 254);
        return podium;
    }

    sealed class Course : Node2D
    {
        protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Card);
    }
}
