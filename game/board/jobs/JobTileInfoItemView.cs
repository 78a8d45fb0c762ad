/*
 * Shows the bubble that follows a job run: tokens fly into the bar, and a finished job gets its
 * diploma and confetti. `GiveProgress` books the steps in the economy at once and holds back the
 * counters, `AnimateProgress` plays the show, and `ReleaseProgress` lets the counters catch up.
 * `GiveAndAnimateProgress` runs the three in that order. `_added` and `_completed` carry what was
 * booked from the first to the last, so the show has to read them before the release clears them.
 */
namespace Wendlow;

/// After a job: how far she has come in it, and a diploma when it is done. It stands in the middle, not over its tile.
public sealed class JobTileInfoItemView : BaseTileInfoItemView
{
    /// The tag of the node to which diplomas fly.
    public const string DiplomaTarget = "DiplomaTarget";

    const float CompletedAnimationLength = 1.2f, TokenFlight = 1.5f, DiplomaFlight = 0.95f;

    readonly Assets _assets;
    readonly Progress _cappedEconomyItemView;
    readonly PassportCityJobItemView _jobPreview;
    readonly EconomyItemView _rewardItemView;
    readonly Image _diplomaImage = new(Picture.Shipped("scroll")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(150) };
    readonly Clip _idleAnimation, _completedAnimation;
    JobItemConfig? _jobItemConfig;

    /// What was given and has not been shown yet.
    int _added;
    /// <summary>
    /// Set only when the steps given cross `MaxAmount`, so a job that was done before is not
    /// celebrated again.
    /// </summary>
    bool _completed;

    public JobTileInfoItemView(Assets assets) : base(BoardGameTileType.JobToken)
    {
        _assets = assets;
        _cappedEconomyItemView = new(assets.Items.CollectVisuals);
        _jobPreview = new(assets.Items.RowVisuals) { Size = new(220), Titled = false };
        _rewardItemView = ItemTemplates.Reward(assets.Items.RowVisuals);
        _rewardItemView.Size = new(170, 190);
        TitleText.Style = Fonts.Heading;
        Bubble.Width = 820;
        Bubble.Label.Active = false;
        Bubble.Add(new Row(Gaps.L)
        {
            Justify = Align.Center,
            Padding = new(0, Gaps.S, 0, Gaps.M),
            Children = [_jobPreview, new Node2D { Size = new(170), Children = [_diplomaImage] }, _rewardItemView],
        });
        Bubble.Add(_cappedEconomyItemView);
        Action<float> fade = alpha => _diplomaImage.Alpha = alpha, grow = size => _diplomaImage.Scale = new(size);
        _idleAnimation = new Clip("Idle", 0.01f).Track(0, 0.01f, fade, 0.4f, 0.4f).Track(0, 0.01f, grow, 1, 1);
        // The diploma sways 10 degrees to either side, three full swings in the 0.9 seconds from
        // 0.3 to 1.2. The sine is 0 at the end, so it comes to rest upright.
        _completedAnimation = new Clip("Completed", CompletedAnimationLength)
            .Track(0, 0.2f, fade, 0.4f, 1)
            .Track(0, 0.5f, grow, 1, 1.6f, Ease.OutBack)
            .Track(0.3f, CompletedAnimationLength, time => _diplomaImage.Angle = 10 * MathF.Sin(time), 0, 3 * MathF.Tau, Ease.Linear);
    }

    public ITriggerEffect? CompleteEffect { get; init; }
    public CompletedExplosions? CompletedExplosions { get; set; }

    /// Before the first job there is nothing to tell.
    public override void ShowInfoForTile(BoardGameTileView tileView)
    {
        if (_jobItemConfig != null)
            base.ShowInfoForTile(tileView);
    }

    /// The job is done up to `total` from now on. Its counters wait until that is shown, or until `ReleaseProgress`.
    public void GiveProgress(JobItemConfig jobItemConfig, int total)
    {
        _jobItemConfig = jobItemConfig;
        var owned = Economy!.AmountOf(jobItemConfig);
        // `total` counts from the start of the job: with 3 owned and a total of 5, 2 are added. A
        // repeated call with the same total adds nothing and keeps `_added`, so steps given ahead
        // of the show are still shown.
        if (total <= owned)
            return;
        // The pause has to come before `AddItem`, or the counters would hear of the steps at once.
        Economy.PauseItemUpdatedCallbacks(jobItemConfig);
        Economy.AddItem(jobItemConfig.Create(total - owned));
        _added += total - owned;
        // Goes on only when this call crosses the end. With a `MaxAmount` of 15, going from 12 to
        // 15 completes the job, while 12 to 14 or a start at 15 does not.
        if (owned >= jobItemConfig.MaxAmount || total < jobItemConfig.MaxAmount)
            return;
        _completed = true;
        _assets.Quests.JobsCompletedTracker.TriggerQuests();
        WendlowUserDataManager.AddCompletedJob(jobItemConfig.Id).Forget();
    }

    public void ReleaseProgress()
    {
        // Read before the reset, since only a pause made by `GiveProgress` is to be resumed; a
        // second call leaves the economy alone.
        var held = _added > 0;
        _added = 0;
        _completed = false;
        if (held)
            Economy!.ResumeItemUpdatedCallbacks(_jobItemConfig, withUpdate: true);
    }

    /// `item` is the job with the step up to which it is done. The reward for the whole job is only shown.
    public async Task GiveAndAnimateProgress(BoardGameTileView? tileView, JobItemConfig jobItemConfig, IEconomyItem item, IEconomyItem reward,
        CancellationToken token)
    {
        if (Economy!.GetFactory(item.TypeName) is not JobItemConfig)
        {
            Log.Error("JobItemConfig not found for " + item.TypeName);
            return;
        }
        try
        {
            PlaceOnBoard = tileView?.WorldPosition ?? default;
            if (tileView?.GetItem() is { } tile)
                Init(tile);
            _rewardItemView.Init(reward);
            // `SetupForDisplay` reads the job and `_added`, so the steps have to be given first.
            GiveProgress(jobItemConfig, item.Amount);
            SetupForDisplay();
            await AnimateProgress(jobItemConfig.Create(_added), _added, _completed, token);
        }
        finally
        {
            // Also after a cancelled show, or the counters would stay paused.
            ReleaseProgress();
        }
    }

    public async Task AnimateProgress(IEconomyItem item, int addedAmount, bool completed, CancellationToken token)
    {
        Active = true;
        ActiveStateChanger.SetStateAnimated(true, this);
        try
        {
            await Game.Seconds(0.8f, token);
            if (addedAmount > 0)
                await FlyTokens(item, token);
            await Game.Seconds(addedAmount > 0 ? 0.5f : 1, token);
            if (completed)
                await Celebrate(token);
        }
        finally
        {
            ActiveStateChanger.SetStateAnimated(false, this);

            // As long as the bubble is on, the job's tokens fly to it, also those of the question screen.
            this.Play(new Clip("Leave", TransitionDuration)).Then(() => Active = false);
        }
    }

    /// `delay` is in milliseconds.
    public async Task PlayConfetti(int delay)
    {
        // Waits on the run's token, not the caller's, so confetti once asked for outlives a
        // cancelled show.
        await Game.Seconds(delay / 1000f, Game.RunToken);
        await (CompletedExplosions?.PlayConfetti(withFanfare: true, delay: 0, withMoney: false) ?? Task.CompletedTask);
    }

    protected override void SetupForDisplay()
    {
        var job = _jobItemConfig!;
        _cappedEconomyItemView.Unshown = _added;
        _cappedEconomyItemView.Init(Economy!, job);
        TitleText.Text = job.Visuals.GetName(1);
        // Undoes what an earlier `Celebrate` left: the diploma has flown off and been switched
        // off, and the reward has shrunk to nothing. The idle clip gives back the faint look, at
        // 0.4 alpha and scale 1.
        _diplomaImage.StopMoves();
        _diplomaImage.Offset = Vector2.Zero;
        _diplomaImage.Active = true;
        _diplomaImage.Sample(_idleAnimation, 0);
        _jobPreview.Unshown = _added;
        _jobPreview.Init(Economy!, job);
        _jobPreview.Init(_assets.Home.HomeScreen.CurrentCityImageCache);
        _rewardItemView.StopMoves();
        _rewardItemView.Scale = Vector2.One;
        _rewardItemView.Angle = 0;
    }

    protected override void UpdatePosition() => Shift = Vector2.Zero;

    async Task FlyTokens(IEconomyItem item, CancellationToken token)
    {
        var flying = EconomyManager.Instance.GetCollectableItemView(item, this, default, _assets.Items.CollectVisuals);
        (flying as Node2D)?.Offset = new(0, -220);
        flying?.Init(item);
        await EconomyManager.Instance.AnimateCollection(flying, token, TokenFlight);
        // Only now that the tokens have landed may both views count the new steps; earlier, the
        // number would run ahead of the flight.
        _cappedEconomyItemView.Unshown = _jobPreview.Unshown = 0;
        _cappedEconomyItemView.TriggerAnimateToActualValue();
        _jobPreview.TriggerAnimateToActualValue();
    }

    async Task Celebrate(CancellationToken token)
    {
        _rewardItemView.Punch(1, 0.8f, vibrato: 2);
        CompleteEffect?.Trigger();
        _diplomaImage.Play(_completedAnimation);
        PlayConfetti((int)(CompletedAnimationLength / 3 * 1000)).Forget();
        await Game.Seconds(CompletedAnimationLength, token);
        // With no tagged node the diploma flies to a point at -0.4 canvas widths and 0.35 heights,
        // converted to world units.
        var target = Scene.Tagged(DiplomaTarget)?.WorldPosition ?? new Vector3(Canvas.Size * new Vector2(-0.4f, 0.35f) / Canvas.PerWorldUnit, 0);
        _rewardItemView.ScaleTo(0, 0.35f, Ease.OutSine);
        _diplomaImage.ScaleTo(1, 0.2f, Ease.OutBack);
        // The flight of 0.95 seconds and the shrinking of 0.05 fill the second awaited below, so
        // the diploma is gone when the bubble leaves.
        _diplomaImage.JumpTo(target, 1, 1, DiplomaFlight, Ease.InSine)
            .Then(() => _diplomaImage.ScaleTo(0, 0.05f, Ease.OutSine).Then(() => _diplomaImage.Active = false));
        await Game.Seconds(1, token);
    }

    /// The bar of the job. It leaves out the steps whose tokens have not landed yet.
    sealed class Progress : CappedEconomyItemView
    {
        readonly Bar _bar = new();

        public Progress(ItemVisualsHandle visuals)
        {
            Height = 56;
            VisualsHandle = visuals;
            // What lands swells its place, and the whole bar would burst out of the card.
            var landing = new Node2D { Anchor = Anchor.Center, Size = new(40) };
            MoveTargetScript = landing.Add(new MoveTargetScript());
            _bar.Height = Height;
            Children = [_bar, landing];
        }

        protected override void SetAmount(float amount)
        {
            base.SetAmount(amount);
            // The bar fills by the exact fraction while the text cuts it off: 3.7 of 10 fills 37
            // percent and reads 3/10.
            _bar.Value = amount / MaxAmount;
            _bar.Text = $"{(int)amount}/{MaxAmount}";
        }
    }
}
