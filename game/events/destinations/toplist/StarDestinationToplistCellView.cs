namespace Wendlow;

/// A team in the ranking of a far place.
public sealed class StarDestinationToplistCellView : ScrollerCellView<WendlowEventTeamUserData>, ITypedItemView<WendlowEventTeamUserData>
{
    /// From this place on a team has none.
    public const int Unranked = 1000;

    readonly Card _itemBrick = new() { Anchor = Anchor.Fill, Radius = Radii.Cell, Padding = new(Gaps.S, 10, Gaps.M, 18) };
    readonly Label _teamRankText = new() { Anchor = Anchor.Fill, Style = Fonts.Heading, Align = Align.Center };
    readonly Label _teamScoreText = new() { Style = Fonts.Number };
    readonly StateChanger<LeaderboardRank> _rankStateChanger;
    WendlowEventTeamUserData _teamData = new();

    public StarDestinationToplistCellView()
    {
        Image[] medals = [Medal("1st"), Medal("2nd"), Medal("3rd")];
        var place = new Node2D { Size = new(88, 80), Children = [_teamRankText, .. medals] };
        var star = new Image(Picture.Shipped("glowing-star")) { Size = new(Sizes.InlineIcon), Solid = false };
        _itemBrick.Add(new Row(Gaps.S) { Grow = 1, Children = [place, TeamAvatarImage, TeamNameText, star, _teamScoreText] });
        Button.Add(_itemBrick);
        Height = Sizes.Row;
        Children = [Button];
        _rankStateChanger = new(
            new SetEnabledStateSwitcher(_teamRankText, true, false, false, false),
            new SetEnabledStateSwitcher(medals[0], false, true, false, false),
            new SetEnabledStateSwitcher(medals[1], false, false, true, false),
            new SetEnabledStateSwitcher(medals[2], false, false, false, true));
    }

    public VistrelButton Button { get; } = new() { Anchor = Anchor.Fill, OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
    public Image TeamAvatarImage { get; } = new() { Size = new(92), Fit = Fit.Inside, DieCut = true, Solid = false };
    public Label TeamNameText { get; } = new() { Grow = 1, Style = Fonts.Label };
    public string TypeName => nameof(WendlowEventTeamUserData);

    public WendlowEventTeamUserData GetItem() => _teamData;

    public void Init(WendlowEventTeamUserData item) => _teamData = item;

    public override void Init(WendlowEventTeamUserData item, int index)
    {
        Init(item);
        var rank = index + 1;
        var isHers = WendlowManager.TeamsManager is { InTeam: true } teams && item.PlayerId == teams.TeamId;
        _itemBrick.Tone = isHers ? Hues.Gold.Pale(0.5f) : Hues.Paper;
        _rankStateChanger.SetState(rank <= (int)LeaderboardRank.RankThree ? (LeaderboardRank)rank : LeaderboardRank.OtherRanks);
        _teamRankText.Text = rank < Unranked ? rank.GetPrettyNumber() : "-";
        TeamAvatarImage.Picture = WendlowManager.GetTeamAvatarSprite(item.Avatar);
        TeamNameText.Text = item.Name ?? "";
        _teamScoreText.Text = item.Score.GetPrettyNumber();
        FlagIconUtils.CreateOrUpdateFlagIcon(TeamAvatarImage, item.CountryCode?.ToLowerInvariant());
    }

    public Tween ShowAnimation(float duration, float delay) => Slide(Canvas.WindowWidth, 0, duration, delay);

    public Tween HideAnimation(float duration, float delay) => Slide(0, Canvas.WindowWidth, duration, delay);

    static Image Medal(string place) => new(Picture.Shipped(place + "-place-medal")) { Anchor = Anchor.Fill, Fit = Fit.Inside, Solid = false };

    Tween Slide(float from, float to, float duration, float delay)
    {
        Button.StopMoves();
        Button.Shift = new(from, 0);
        return Button.ShiftTo(new(to, 0), duration, delay: delay);
    }
}
