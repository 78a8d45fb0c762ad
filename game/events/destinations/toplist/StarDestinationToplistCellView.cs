namespace Wendlow;

/// A team in the ranking of a far place.
public sealed class StarDestinationToplistCellView : ScrollerCellView<WendlowEventTeamUserData>, ITypedItemView<WendlowEventTeamUserData>
{
    /// From this place on a team has none.
    public const int Unranked = 1000;

    readonly StandingsCard _itemBrick;
    readonly StateChanger<LeaderboardRank> _rankStateChanger;
    WendlowEventTeamUserData _teamData = new();

    public StarDestinationToplistCellView()
    {
        _itemBrick = new(TeamAvatarImage, TeamNameText);
        Button.Add(_itemBrick);
        Height = Sizes.Row;
        Children = [Button];
        _rankStateChanger = new(
            new SetEnabledStateSwitcher(_itemBrick.Medal, false, true, true, true),
            new SetImageStateSwitcher(_itemBrick.Medal, [null, .. StandingsCard.Medals]));
    }

    public VistrelButton Button { get; } = new() { Anchor = Anchor.Fill, OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
    public Image TeamAvatarImage { get; } = new() { Size = new(StandingsCard.PictureSize), Fit = Fit.Inside, DieCut = true, Solid = false };
    public Label TeamNameText { get; } = new() { Grow = 1, Style = Fonts.Label };
    public string TypeName => nameof(WendlowEventTeamUserData);

    public WendlowEventTeamUserData GetItem() => _teamData;

    public void Init(WendlowEventTeamUserData item) => _teamData = item;

    public override void Init(WendlowEventTeamUserData item, int index)
    {
        Init(item);
        var rank = index + 1;
        var isHers = WendlowManager.TeamsManager is { InTeam: true } teams && item.PlayerId == teams.TeamId;
        _itemBrick.Tone = StandingsCard.ToneOf(isHers);
        _rankStateChanger.SetState(rank <= (int)LeaderboardRank.RankThree ? (LeaderboardRank)rank : LeaderboardRank.OtherRanks);
        _itemBrick.PlaceText.Text = rank < Unranked ? rank.GetPrettyNumber() : "-";
        TeamAvatarImage.Picture = WendlowManager.GetTeamAvatarSprite(item.Avatar);
        TeamNameText.Text = item.Name ?? "";
        _itemBrick.ScoreText.Text = item.Score.GetPrettyNumber();
        FlagIconUtils.CreateOrUpdateFlagIcon(TeamAvatarImage, item.CountryCode?.ToLowerInvariant());
    }

    public Tween ShowAnimation(float duration, float delay) => Slide(Canvas.WindowWidth, 0, duration, delay);

    public Tween HideAnimation(float duration, float delay) => Slide(0, Canvas.WindowWidth, duration, delay);

    Tween Slide(float from, float to, float duration, float delay)
    {
        Button.StopMoves();
        Button.Shift = new(from, 0);
        return Button.ShiftTo(new(to, 0), duration, delay: delay);
    }
}
