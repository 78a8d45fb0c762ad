namespace Wendlow;

/// A player in a ranking, with her team and the souvenir that she is proudest of.
public sealed class PlayerLeaderboardCellView : PeriodRankingCellView<WendlowToplistUserData>
{
    readonly ProfileIconItemView _face = new() { Size = new(PictureSize) };
    readonly Label _usernameText = new() { Style = Fonts.Label };
    readonly Label _teamName = new() { Grow = 1, Style = Fonts.Small };
    readonly Image _teamAvatarImage = new() { Size = new(36), Fit = Fit.Inside, Solid = false };
    readonly Label _dailyStreakText = new() { Style = Fonts.Heading };
    readonly SouvenirItemView _favouriteSouvenir = new() { Size = new(PictureSize), Touchable = false, Active = false };
    readonly BoolStateChanger _inTeamStateChanger, _dailyStreakStateChanger;

    /// With `dailyStreak` the streak is the main figure, and the score stands small below it.
    public PlayerLeaderboardCellView(bool dailyStreak = false)
    {
        var team = new Row(Gaps.XS) { Children = [_teamAvatarImage, _teamName] };
        var flame = new Image(Icons.Streak) { Size = new(Sizes.InlineIcon), Solid = false };
        var streak = new Row(Gaps.XS) { Justify = Align.End, Children = [flame, _dailyStreakText] };
        if (dailyStreak)
        {
            ItemBrick.ScoreIcon.Size = new(32);
            ItemBrick.ScoreText.Style = Fonts.Small;
        }
        Append(_face, new Column { Grow = 1, Children = [_usernameText, team] }, _favouriteSouvenir, new Column { Children = [streak, ItemBrick.Score] });
        _inTeamStateChanger = new(new SetEnabledStateSwitcher(team, false, true));
        _dailyStreakStateChanger = new(new SetEnabledStateSwitcher(streak, false, true));
        _dailyStreakStateChanger.SetState(dailyStreak);
    }

    public bool IsPlayer => GetItem() is { } player && IsHers(player);

    public void RefreshSouvenirs() => RefreshSouvenirs(WendlowUserDataManager.ToplistData);

    /// Her favourite, or else the first that she shows.
    public void RefreshSouvenirs(WendlowToplistUserData player) =>
        _favouriteSouvenir.ShowSouvenir(player.UserProfileData is not { EquippedSouvenirs: [var first, ..] } profile ? null
            : string.IsNullOrEmpty(profile.FavouriteSouvenir) ? first : profile.FavouriteSouvenir);

    protected override bool IsHers(WendlowToplistUserData player) => player.PlayerId == WendlowUserDataManager.PlayerID;

    protected override int ScoreOf(WendlowToplistUserData player, TopListPeriodType period) => period switch
    {
        TopListPeriodType.Monthly => player.MonthlyScore,
        TopListPeriodType.Weekly => player.WeeklyScore,
        _ => player.PlayerScore,
    };

    protected override void Fill(WendlowToplistUserData player)
    {
        // What she has just changed in her profile may not have reached the service.
        var looks = IsPlayer ? WendlowUserDataManager.ToplistData : player;
        _face.ShowFace(looks);
        _usernameText.ShowName(looks);
        _inTeamStateChanger.SetState(player.InTeam);
        // The ranking of streaks leads to the player's team, the others to her profile.
        Button.Enabled = player.InTeam || !_dailyStreakStateChanger.CurrentState;
        if (player.Team is { } team)
        {
            _teamName.Text = team.Name ?? "";
            _teamAvatarImage.Picture = WendlowManager.GetTeamAvatarSprite(team.Avatar);
        }
        ShowScore();
        _dailyStreakText.Text = (player.DailyStreakData?.CurrentStreak ?? 0).GetPrettyNumber();
        RefreshSouvenirs(looks);
    }
}
