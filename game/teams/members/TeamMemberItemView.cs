namespace Wendlow;

/// A seat in the team's aeroplane: a member, or room for a friend.
public sealed class TeamMemberItemView : Card
{
    const int QuietDays = 7, GoneDays = 30;

    static readonly string[] Medals = ["1st-place-medal", "2nd-place-medal", "3rd-place-medal"];

    readonly Row _inviteContainer, _memberContainer;
    readonly ProfileIconItemView _face = new() { Size = new(94), IsLocalUser = false };
    readonly RoundedImage _activeImage = new() { Size = new(22), CornerRadius = 11, Solid = false };
    readonly Label _memberNameText = new() { Style = Fonts.Label };
    readonly Label _memberRankText = new() { Style = Fonts.Label, Align = Align.Center, AlignDown = Align.Center };
    readonly Label _memberScoreText = new() { Style = Fonts.Number, Inlays = [Icons.EventScore] };
    readonly Image _memberRankContainer = new() { Solid = false };
    readonly Chip _memberAdminContainer = new() { Text = Terms.Get("Teams/Leader"), Tone = Hues.Title };
    readonly Chip _memberCrewContainer = new() { Text = Terms.Get("Teams/Admin"), Tone = Hues.Info };
    WendlowUserData? _memberData;

    public TeamMemberItemView() : base(0)
    {
        Height = Sizes.Row + Gaps.XS;
        Justify = Align.Center;
        Padding = new(Gaps.S, 0, Gaps.M, Gaps.XS);
        var rank = new Node2D { Size = new(68), Children = [_memberRankText, _memberRankContainer] };
        // Beside the name, the office would leave too little room for a long one.
        var office = new Row { Children = [_memberAdminContainer, _memberCrewContainer] };
        var words = new Column { Grow = 1, Children = [_memberNameText, office] };
        _memberContainer = new(Gaps.S) { Children = [rank, _face, _activeImage, words, _memberScoreText] };
        _inviteContainer = new(Gaps.M)
        {
            Padding = new(Gaps.S, 0, 0, 0),
            Children =
            [
                new Image(Picture.Shipped("seat")) { Size = new(72), Solid = false },
                new Label { Text = Terms.Get("Teams/FreeSeat"), Style = Fonts.Body.In(Hues.Quiet), Grow = 1 },
                InviteButton,
            ],
        };
        Children = [_memberContainer, _inviteContainer, InteractionButton];
    }

    /// Named after the team, since a free seat has no member.
    public string TypeName => nameof(WendlowTeamData);
    public PushButton InviteButton { get; } = new(Terms.Get("Teams/Invite"), Hues.Paper) { Size = new(200, 84) };
    public VistrelButton InteractionButton { get; } = new() { Free = true, Anchor = Anchor.Fill, OnClickTriggerEffect = PlayAudioTriggerEffect.Click };

    public WendlowUserData? GetItem() => _memberData;

    /// `admin` marks the leader, `crew` the other admins.
    public void Init(WendlowUserData? member, int rank, bool admin, bool crew)
    {
        Seat(member);
        if (member == null)
            return;
        Tone = member.PlayerId == OlvixApi.PlayerID ? Hues.Gold.Pale(0.5f) : Hues.Paper;
        _face.ShowFace(member);
        _memberNameText.ShowName(member);
        _memberScoreText.Markup = $"<sprite=0> {member.PlayerScore.GetPrettyNumber()}";
        _memberAdminContainer.Active = admin;
        _memberCrewContainer.Active = crew;
        // A session that still goes on has no end yet, but the points won in it have a time.
        var lastSeen = Math.Max(member.LastSessionEnded, member.PlayerScoreTimestamp);
        var daysAway = member.PlayerId == OlvixApi.PlayerID ? 0
            : (OlvixApi.AssumedBackendTime.ToUnixTimestamp() - lastSeen) / (double)TimeSpan.SecondsPerDay;
        _activeImage.Color = daysAway <= QuietDays ? Hues.Go : daysAway < GoneDays ? Hues.Gold : Hues.Alert;
        _memberRankText.Text = $"{rank}";
        _memberRankContainer.Picture = Medals.ElementAtOrDefault(rank - 1) is { } medal ? Picture.Shipped(medal) : null;
        _memberRankContainer.Active = _memberRankContainer.Picture != null;
        _memberRankText.Active = !_memberRankContainer.Active;
    }

    public void InitEmpty()
    {
        Seat(null);
        Tone = Hues.Sand;
    }

    void Seat(WendlowUserData? member)
    {
        _memberData = member;
        _memberContainer.Active = InteractionButton.Active = member != null;
        _inviteContainer.Active = InviteButton.Enabled = member == null;
    }
}
