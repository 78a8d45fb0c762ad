namespace Wendlow;

/// The way up through the levels, to look at, or to celebrate the next one.
public sealed partial class ExperienceLevelsView : AnimationView
{
    const string ItemsAhead = "VerticalProgressItemsAhead";
    const float Top = Sizes.Balances;

    readonly Ribbon _title = new(Terms.Get("Levels")) { Anchor = Anchor.Top, Offset = new(0, -Gaps.M), Height = 104 };
    readonly LevelBar _bar = new() { Anchor = Anchor.FillTop, Margins = new(32, 0), Offset = new(0, -Top) };
    readonly LevelList _levels;
    readonly ReachedLevelView _reached;
    TieredCurrencyItemConfig _config = null!;
    float _points;

    /// `visuals` shows the rewards.
    public ExperienceLevelsView(ItemVisualsHandle visuals)
    {
        // The list begins behind the bar.
        _levels = new(visuals) { Margins = new(0, Top + 80, 0, 0) };
        _reached = new(visuals);
        Children = [new Table(), _levels, _bar, _title, CloseButton, _reached];
        ShowClip = new Clip("Show", 0.3f)
            .Track(0, 0.3f, down => Shift = new(0, -down * Canvas.Size.Y), 1, 0, Ease.OutCubic);
        HideClip = new Clip("Hide", 0.25f)
            .Track(0, 0.25f, down => Shift = new(0, -down * Canvas.Size.Y), 0, 1, Ease.InCubic);
    }

    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-32, -28) };

    public Picture? Face { set => _levels.Face = value; }

    /// For a player with so many points, who has celebrated so many levels.
    public void Init(TieredCurrencyItemConfig config, float points, int reached, bool isLevelUp)
    {
        _config = config;
        var ahead = FirebaseManager.GetRemoteConfigIntValue(ItemsAhead);
        var last = Math.Min(config.TiersReached(points) + ahead, config.Tiers.Count - 1);
        _levels.Reached = reached;
        _levels.Enabled = _title.Active = CloseButton.Active = !isLevelUp;
        _levels.Init([.. Enumerable.Range(0, last + 1).Select(tier => new TierRewardCurrencyTuple(config, tier))]);
        _levels.ScrollToLevel(reached).Forget();
        ShowPoints(points);
    }

    void ShowPoints(float points)
    {
        _points = points;
        var (progress, span) = _config.TierProgress(points);
        _levels.Climbed = _config.MaxTierReached(points) ? _config.Tiers.Count : _config.TiersReached(points) + progress / span;
        _bar.Init(_config, points);
    }
}
