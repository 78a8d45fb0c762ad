namespace Wendlow;

/// A team's card, and its members seated as in an aeroplane: the best in the cockpit.
public sealed class TeamMembersView : View
{
    const int CockpitSeats = 3, BusinessSeats = 6;
    const float FoldedHeight = 310, TallestText = 700, UnfoldedMargin = 50, UnfoldingSeconds = 0.3f;

    readonly ScrollView _scroll;
    readonly Card _head;
    readonly Row _title, _buttons;
    readonly Column _top;
    readonly Grid _facts = new() { Gap = new(Gaps.S) };
    readonly bool _narrow;
    readonly NoConnectionCard _noConnection = new();
    readonly ProfileIconItemView _applicant = new() { Size = new(94), IsLocalUser = false };
    Tween? _unfolding;
    string? _teamId;

    /// Where it is `narrow`, and beside the members in a wide window, the buttons stand below the name and leave it the whole width.
    public TeamMembersView(bool narrow = false)
    {
        Active = false;
        _narrow = narrow;
        _title = new(Gaps.S) { Children = [TeamBadge, TeamName] };
        _top = new(Gaps.XS) { Children = [_title] };
        _buttons = new(Gaps.S) { Justify = Align.Center, Children = [EditButton, JoinButton, CancelJoinButton, LeaveButton] };
        DescriptionContainer = new Hollow { Height = FoldedHeight, Mask = true, Justify = Align.Center, Children = [TeamDescription] };
        DescriptionExpandedStateChanger = new(new SetZRotationStateSwitcher(ExpandDescriptionButton, -90, 90) { AnimationCurve = Ease.OutQuad });
        ExpandDescriptionButton.Angle = -90;
        JoinRequestContainer = new Card
        {
            Active = false,
            Children = [new Row(Gaps.S) { Children = [_applicant, JoinRequestText, JoinRequestDeclineButton, JoinRequestAcceptButton] }],
        };
        var cabins = new Column(Gaps.S);
        var ground = narrow ? Hues.Sand : Hues.Info;
        CockpitItemViewPool = Cabin(cabins, "Teams/Cockpit", ground);
        BusinessClassItemViewPool = Cabin(cabins, "Teams/BusinessClass", ground);
        EconomyClassItemViewPool = Cabin(cabins, "Teams/EconomyClass", ground);
        _head = Head();
        var content = new Sides(Gaps.S, leftShare: 0.33f)
        {
            Padding = new(Gaps.M, Gaps.XS, Gaps.M, Gaps.L),
            Right = [JoinRequestContainer, cabins, _noConnection],
            Children = [_head, JoinRequestContainer, cabins, _noConnection],
        };
        _scroll = new() { Content = content };
        Children = [_scroll, ContextMenu];
    }

    public Image TeamBadge { get; } = new() { DieCut = true, Solid = false, Size = new(132) };
    public Label TeamName { get; } = new() { Style = Fonts.Heading, Grow = 1, Wrap = true, MaxLines = 2 };
    public Label TeamDescription { get; } = new()
    {
        Style = Fonts.Body,
        Wrap = true,
        Align = Align.Center,
        MaxLines = FoldedLines,
        AutoSize = (Fonts.Small.Size, Fonts.Body.Size),
    };
    public Label TeamMembersText { get; } = Figure();
    public Label TeamScoreText { get; } = Figure();
    public Label TeamRequiredLevelText { get; } = Figure();
    public Label TeamTypeText { get; } = Figure();
    public ContextMenu ContextMenu { get; } = new();
    public MarkButton ExpandDescriptionButton { get; } = new(Mark.On) { Active = false };
    public PushButton JoinButton { get; } = Small("Teams/Join", Hues.Go);
    public PushButton CancelJoinButton { get; } = Small("Teams/CancelJoin", Hues.Paper);
    public PushButton LeaveButton { get; } = Small("Teams/Leave", Hues.Paper);
    public PushButton EditButton { get; } = Small("Teams/Edit", Hues.Info);
    public ItemViewPool<TeamMemberItemView> CockpitItemViewPool { get; }
    public ItemViewPool<TeamMemberItemView> BusinessClassItemViewPool { get; }
    public ItemViewPool<TeamMemberItemView> EconomyClassItemViewPool { get; }
    public Node2D DescriptionContainer { get; }
    public BoolStateChanger DescriptionExpandedStateChanger { get; }
    public Node2D JoinRequestContainer { get; }
    public Image JoinRequestAvatarImage => _applicant.IconImage;
    public Paintable JoinRequestAvatarBackgroundImage => _applicant.BackgroundImage;
    public Label JoinRequestText { get; } = new() { Style = Fonts.Body, Wrap = true, Grow = 1 };
    public PushButton JoinRequestAcceptButton { get; } = Answer("Teams/Accept", Hues.Go);
    public PushButton JoinRequestDeclineButton { get; } = Answer("Teams/Decline", Hues.Paper);

    public IEnumerable<TeamMemberItemView> Seats =>
        [.. CockpitItemViewPool.GetItemViews(), .. BusinessClassItemViewPool.GetItemViews(), .. EconomyClassItemViewPool.GetItemViews()];

    static int FoldedLines => LinesIn(FoldedHeight - 2 * Gaps.S);

    /// Every team has members, so where `members` is empty the service has not answered.
    public void ShowTeam(WendlowTeamData team, IEnumerable<WendlowUserData> members, int seats)
    {
        if (_teamId != team.Id)
            _scroll.ScrollTo(Vector2.Zero).Forget();
        _teamId = team.Id;
        var seated = members.OrderByDescending(member => member.PlayerScore).ToList();
        _noConnection.Active = seated.Count == 0;
        SeatMembers(team, seated, _noConnection.Active ? 0 : seats);
        TeamName.Text = team.Name ?? "";
        TeamDescription.Text = team.Description ?? "";
        TeamBadge.Picture = WendlowManager.GetTeamAvatarSprite(team.Avatar);
        TeamMembersText.Text = $"{team.Players?.Count ?? 0}/{seats}";
        TeamScoreText.Text = team.Score.GetPrettyNumber();
        TeamRequiredLevelText.Text = team.MinLevel.GetPrettyNumber();
        TeamTypeText.Text = Terms.Get(team.Public ? "Teams/Open" : "Teams/Closed");
    }

    public void ShowJoinRequest(WendlowUserData? applicant)
    {
        JoinRequestContainer.Active = applicant != null;
        if (applicant == null)
            return;
        JoinRequestText.Text = Terms.Get("Teams/JoinRequestText").Replace("[0]", applicant.Username);
        _applicant.ShowFace(applicant);
        SlabButton.LetRest(JoinRequestContainer);
    }

    public void UnfoldDescription(bool open, bool instant)
    {
        TeamDescription.MaxLines = open ? LinesIn(TallestText) : FoldedLines;
        var height = open ? TeamDescription.Measure(TeamDescription.Area.Width).Y + UnfoldedMargin : FoldedHeight;
        _unfolding?.Stop();
        if (instant)
        {
            DescriptionExpandedStateChanger.SetState(open);
            DescriptionContainer.Height = height;
            return;
        }
        DescriptionExpandedStateChanger.SetStateAnimated(open, this);
        _unfolding = new(this, DescriptionContainer.Height, height, UnfoldingSeconds, value => DescriptionContainer.Height = value);
    }

    protected override void LateUpdate()
    {
        // Only a text that has been laid out knows whether it fits.
        ExpandDescriptionButton.Active = DescriptionExpandedStateChanger.CurrentState || TeamDescription.Area.Width > 0 && TeamDescription.Overflows;
        // Beside the members the team's card stays in sight while they scroll, once its end has been seen.
        var isBeside = _scroll.Content.Area.Width > Canvas.Width;
        var hidden = Math.Max(0, _head.Area.Height + Gaps.L - _scroll.Area.Height);
        _head.Shift = new(0, isBeside ? -Math.Max(0, _scroll.Window.Top - hidden) : 0);
    }

    protected override void FitWindow()
    {
        _buttons.MoveTo(_narrow || Canvas.Wide ? _top : _title);
        _facts.Columns = Canvas.Wide ? 2 : 4;
    }

    static int LinesIn(float height) => (int)(height / (Fonts.Body.Size * TextStyle.LineStep));

    static Label Figure() => new() { Style = Fonts.Label, Align = Align.Center };

    static PushButton Small(string term, SKColor tone) => new(Terms.Get(term), tone) { Size = new(210, Sizes.SmallButton) };

    /// The next one who asks stands where the last one stood.
    static PushButton Answer(string term, SKColor tone) => new(Terms.Get(term), tone) { Size = new(210, Sizes.SmallButton), Rests = true };

    static Column Fact(string term, Label figure) =>
        new() { Children = [figure, new Label { Text = Terms.Get(term), Style = Fonts.Small, Align = Align.Center }] };

    static ItemViewPool<TeamMemberItemView> Cabin(Node content, string term, SKColor ground)
    {
        var sign = new Label { Text = Terms.Get(term), Style = Fonts.Label.On(ground), Align = Align.Center };
        var seats = new Grid { Gap = new(Gaps.XS), Least = 780 };
        content.Add(new Column(Gaps.XS) { Children = [sign, seats] });
        return new(seats, () => new());
    }

    Card Head()
    {
        DescriptionContainer.Grow = 1;
        _facts.AddAll(Fact("Teams/Members", TeamMembersText), Fact("Teams/Score", TeamScoreText),
            Fact("Teams/RequiredLevel", TeamRequiredLevelText), Fact("Teams/Type", TeamTypeText));
        return new()
        {
            Children =
            [
                _top,
                new Row(Gaps.S) { Children = [DescriptionContainer, ExpandDescriptionButton] },
                _facts,
            ],
        };
    }

    void SeatMembers(WendlowTeamData team, List<WendlowUserData> members, int seats)
    {
        var places = Enumerable.Range(0, Math.Max(seats, members.Count)).ToList();
        Fill(CockpitItemViewPool, places.Take(CockpitSeats));
        Fill(BusinessClassItemViewPool, places.Skip(CockpitSeats).Take(BusinessSeats));
        Fill(EconomyClassItemViewPool, places.Skip(CockpitSeats + BusinessSeats));

        void Fill(ItemViewPool<TeamMemberItemView> cabin, IEnumerable<int> own)
        {
            cabin.SetForEach(own, (place, seat) =>
            {
                if (members.ElementAtOrDefault(place) is { PlayerId: { } id } member)
                    seat.Init(member, place + 1, team.IsLeader(id), team.IsAdmin(id) && !team.IsLeader(id));
                else
                    seat.InitEmpty();
            });
            // With its sign.
            cabin.Container!.Parent!.Active = cabin.GetItemViews().Count > 0;
        }
    }
}
