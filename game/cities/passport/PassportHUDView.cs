namespace Wendlow;

/// How much of a city the player has seen. Over the board it fills after each turn, and shows what has just been stamped in.
public sealed class PassportHUDView : View
{
    const float Prize = 104;

    /// Below this width there is no room for the city's picture.
    const float Narrow = 440;

    readonly Label _cityName = new() { Style = Fonts.Label.At(36), Grow = 1 };
    readonly Label _progress = new() { Style = Fonts.Number.At(36).In(Hues.Quiet) };
    readonly Bar _slider = new();
    readonly OverlappingLoadableBackgroundImage _cityImage = new();
    readonly RoundedImage _picture = new() { Size = new(76), CornerRadius = 20 };
    readonly AnimatedCheckmark _checkmark = new() { Size = new(110), Offset = new(100, 120) };
    readonly PassportLandmarkItemView _landmark;
    readonly PassportCityKnowLedgeItemView _knowledge = new();
    readonly PassportCityJobItemView _job;
    Economy _economy = null!;

    float _seenLandmarks, _seenKnowledge;
    IReadOnlyList<float> _seenJobs = [];

    public PassportHUDView(PassportLooks looks)
    {
        _landmark = new(looks.Icons, looks.Backgrounds);
        _job = new(looks.Backgrounds);
        Node2D[] stamps = [_landmark, _knowledge, _job];
        foreach (var stamp in stamps)
        {
            stamp.Anchor = Anchor.Top;
            stamp.Offset = new(0, -Gaps.L);
            stamp.Size = new(PassportStamp.Side);
            stamp.Active = false;
        }
        var drawer = new Node2D
        {
            Anchor = Anchor.Bottom,
            Pivot = new(0.5f, 1),
            Offset = new(0, Gaps.S),
            Size = new(300, 370),
            Free = true,
            Touchable = false,
            Children = [new Card { Tone = Hues.Sand }, .. stamps, _checkmark],
        };
        ExpandedStateChanger = new(new SetScaleStateSwitcher(drawer, Vector2.Zero, Vector2.One)
        {
            Durations = [0.2f, 0.3f],
            AnimationCurves = [Ease.InBack, Ease.OutBack],
        });
        ExpandedStateChanger.SetState(false);

        RewardView = new(looks) { Anchor = Anchor.Right, Offset = new(-Gaps.S, 6), Free = true };
        var words = new Column { Grow = 1, Children = [new Row(Gaps.S) { Children = [_cityName, _progress] }, _slider] };
        _picture.Add(_cityImage);
        var card = new Card
        {
            Padding = new(Gaps.S, Gaps.S, Prize + Gaps.S, Gaps.M),
            Children = [new Row(Gaps.S) { Align = Align.Center, Children = [_picture, words] }, RewardView],
        };
        Button = ScaleOnInput.ButtonFor(card);
        Children = [drawer, card, Button];
    }

    public Button Button { get; }
    public PassportRewardView RewardView { get; }
    public BoolStateChanger ExpandedStateChanger { get; }

    /// None before the first update.
    public CityConfig CityConfig { get; private set; } = null!;

    public void UpdateProgress(CityConfig config, Economy economy)
    {
        ShowCity(config, economy);
        var (done, total) = config.GetProgress(economy);
        _slider.Value = done / total;
        _progress.Text = Percentage(done / total);
        Remember();
    }

    /// True when everything is done, and the city has not been marked as completed yet.
    public async Task<bool> UpdateProgressAnimated(CityConfig config, Economy economy)
    {
        ShowCity(config, economy);
        var (done, total) = config.GetProgress(economy);
        var from = _slider.Value;
        var target = Math.Min(done / total, 1);
        for (var t = 0f; from < target && t < 1; await Game.NextFrame(Game.RunToken))
        {
            t += Game.Delta;
            Fill(Calc.Mix(from, target, Math.Min(t, 1)));
        }
        Fill(target);

        if (HasCompletedItem(out var itemView))
            await AnimateCompletedItem(itemView!);
        Remember();
        return (int)done >= (int)total && economy.AmountOf(config) == 0;
    }

    /// Finds one thing that has been completed since the last update, and makes its stamp ready.
    public bool HasCompletedItem(out EconomyItemView? itemView)
    {
        itemView = NewLandmark() ?? NewKnowledge() ?? NewJob();
        return itemView != null;
    }

    public async Task AnimateCompletedItem(EconomyItemView itemView)
    {
        if (itemView is not IPassportUnlockable stamp)
            return;
        stamp.SetLocked();
        itemView.Active = true;
        ExpandedStateChanger.SetStateAnimated(true, this);
        await Game.Seconds(0.5f, Game.RunToken);
        stamp.AnimateUnlock().Forget();
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
        await Game.Seconds(0.1f, Game.RunToken);
        await _checkmark.ShowAndCollapseIntoAnOrbOfPower();
        await Game.Seconds(0.8f, Game.RunToken);
        ExpandedStateChanger.SetStateAnimated(false, this);
        await Game.Seconds(0.3f, Game.RunToken);
        itemView.Active = false;
    }

    /// 1 for each job that is done, 0 for the others.
    public List<float> GetJobsProgress() => [.. CityConfig.JobItemConfigs.Select(job => _economy.AmountOf(job) >= job.MaxAmount ? 1f : 0)];

    /// For developers: the last landmark is stamped in once more.
    public Task TestCompletedItem() => LastLandmark() is { } stamp ? AnimateCompletedItem(stamp) : Task.CompletedTask;

    protected override void Resized() => _picture.Active = Area.Width >= Narrow;

    static string Percentage(float share) => ((int)(share * 100)).GetPercentage();

    void ShowCity(CityConfig config, Economy economy)
    {
        CityConfig = config;
        _economy = economy;
        _cityName.Text = config.CityName;
        _cityImage.Load(WendlowManager.StoredImageCache, config.ListImageReference);
    }

    void Fill(float share)
    {
        _slider.Value = share;
        _progress.Text = Percentage(share);
    }

    void Remember()
    {
        _seenLandmarks = CityConfig.GetLandmarkProgress(_economy, true);
        _seenKnowledge = CityConfig.GetKnowledgeTier(_economy);
        _seenJobs = GetJobsProgress();
    }

    /// Checkpoints count in what was seen but not here, so only a whole landmark is news.
    EconomyItemView? NewLandmark() => CityConfig.GetLandmarkProgress(_economy, false) > _seenLandmarks ? LastLandmark() : null;

    PassportLandmarkItemView? LastLandmark()
    {
        if (CityConfig.GetLastCompletedLandmark(_economy) is not { } sight)
            return null;
        _landmark.Init(_economy, sight);
        return _landmark;
    }

    EconomyItemView? NewKnowledge()
    {
        if (CityConfig.GetKnowledgeTier(_economy) <= _seenKnowledge)
            return null;
        var knowledge = CityConfig.CityKnowledgeConfig;
        _knowledge.Init(_economy, knowledge);
        _knowledge.Init(knowledge, knowledge.TierGoals[CityConfig.CurrentTierIndex(_economy)]);
        return _knowledge;
    }

    PassportCityJobItemView? NewJob()
    {
        foreach (var (i, done) in GetJobsProgress().Index())
            if (done > _seenJobs.ElementAtOrDefault(i))
            {
                _job.Init(_economy, CityConfig.JobItemConfigs[i]);
                _job.Init(WendlowManager.StoredImageCache);
                return _job;
            }
        return null;
    }
}
