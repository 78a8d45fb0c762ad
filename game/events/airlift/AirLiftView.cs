/*
 * Lays the tiers out on a tall scale inside a scrolling sky, with the balloon fixed to the scale.
 * `Init` compares the score with the one last shown and decides whether there is a climb. `Update`
 * then runs it, with `ShowClimb` setting scale, text and balloon, and `FollowBalloon` scrolling
 * the sky after them. The scenery behind is set from the scroll position.
 */
namespace Wendlow;

/// Invites to the flight, and shows how high she is. What she has gained since she last looked, the balloon climbs before her eyes.
public sealed class AirLiftView : AirLiftPopupView, IExplainedEventView
{
    const string PreviousScoreKey = "air_lift_prev_score";
    const float ClimbSeconds = 1.5f;
    const float WindowHeight = 940, TierDistance = 240, BelowTheScale = 190, AboveTheScale = 260, ScaleWidth = 32, ScaleLeft = 100, BalloonAside = 520;

    /// Over the lower edge of the window, as far as the sky can follow.
    const float BalloonHeight = 500;

    readonly AirLiftScenery _scenery = new(WindowHeight);
    readonly ScrollView _sky = new();
    readonly Image _hotAirBalloon = AirLiftScenery.Balloon(330);
    readonly ItemViewPool<AirLiftEconomyItemView> _rewardPool;
    readonly EconomyItemQuantityViewPool _economyRewardPool;
    readonly Row _status = new(Gaps.L) { Justify = Align.Center };
    readonly Row _basket = new(Gaps.M) { Justify = Align.Center }, _reached = new(Gaps.S) { Justify = Align.Center };
    readonly Node2D _time;
    readonly Label _summary = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center };
    bool _initPositionSet, _isAnimating;
    float _animTime, _startSliderValue, _targetSliderValue;
    int _previousScore, _targetScore;

    public AirLiftView(ItemVisualsHandle rewardVisuals)
    {
        JoinButton = new PushButton(Terms.Get("AirLift/Join"));
        JoinTimerText = new();
        TimerText = new();
        _rewardPool = new(ProgressSlider, () => new(rewardVisuals));
        // Hangs from the foot of the scale, so the Y of its offset is its height above the lowest
        // point.
        _hotAirBalloon.Anchor = Anchor.Bottom;
        _hotAirBalloon.Offset = new(BalloonAside, 0);
        ProgressSlider.Add(_hotAirBalloon);
        _sky.Content.Add(ProgressSlider);
        // Moves the scenery along when the player scrolls by herself, too.
        _sky.Scrolled += () => _scenery.Parallax.Apply(_sky.Position.Y);
        _scenery.Add(_sky);

        _economyRewardPool = new(_reached, () => ItemTemplates.Reward(rewardVisuals));
        _basket.AddAll(_summary, _reached);
        _time = Countdown(TimerText);
        _status.AddAll(ScoreText, _time);
        var invitation = new Label { Text = Terms.Get("AirLift/Invitation"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
        Popup = EventPopup(Terms.Get("AirLift/Title"),
            joinPage: [AirLiftScenery.Poster(480), Countdown(JoinTimerText), invitation, JoinButton],
            leaderboardPage: [_status, _scenery, _basket],
            right: [_scenery],
            leftShare: 0.3f);
        InfoButton = AddInfoButton();
    }

    public VistrelButton InfoButton { get; }
    public Label ScoreText { get; } = new() { Style = Fonts.Prize, MinWidth = 280, Align = Align.Center };

    public AltitudeBar ProgressSlider { get; } =
        new() { Anchor = Anchor.BottomLeft, Width = ScaleWidth, Height = 0, Offset = new(ScaleLeft, BelowTheScale) };

    /// The tiers stand at equal distances, however far apart their goals are.
    public static float GetSliderValueForScore(List<StarDestinationRewardItem> tierItems, int score)
    {
        // With goals of 100, 300, 700 and 1500, a score of 200 passes the first tier and lies
        // halfway to the second: (1 + 100 / 200) / 4 = 0.375.
        var below = 0;
        foreach (var (index, tier) in tierItems.Index())
        {
            // A goal equal to the one below would divide by zero, so it counts as no way at all. A
            // score right on a goal gives the full step, which is where its marker stands.
            if (score <= tier.Goal)
                return (index + (tier.Goal == below ? 0 : Math.Clamp((float)(score - below) / (tier.Goal - below), 0, 1))) / tierItems.Count;
            below = tier.Goal;
        }
        // Above the last goal the scale is full; without tiers it stays empty.
        return tierItems.Count == 0 ? 0 : 1;
    }

    public void Init(List<StarDestinationRewardItem> tierItems, int score)
    {
        // Makes `Update` bring the sky to the balloon again, since the new scale may have another
        // height.
        _initPositionSet = false;
        // Three tiers make 720, and the sky 190 + 720 + 260 = 1170. A single tier would make 240,
        // so the scale is stretched to 940 - 190 - 260 = 490 to fill the window.
        ProgressSlider.Height = Math.Max(tierItems.Count * TierDistance, WindowHeight - BelowTheScale - AboveTheScale);
        _sky.Content.Height = BelowTheScale + ProgressSlider.Height + AboveTheScale;
        _rewardPool.SetForEach(tierItems, (tier, marker) =>
        {
            marker.Init(tier, tier.Goal);
            // Uses the same sum as the balloon, so that the balloon is level with a marker when
            // its goal is reached.
            marker.Anchor = Anchor.At(0.5f, GetSliderValueForScore(tierItems, tier.Goal));
        });

        _targetScore = score;
        _targetSliderValue = GetSliderValueForScore(tierItems, score);
        // More than she has now was shown in an earlier flight.
        _previousScore = Preferences.Player.Int(PreviousScoreKey) is var shown && shown <= score ? shown : 0;
        _startSliderValue = GetSliderValueForScore(tierItems, _previousScore);
        // With 100 shown before and 300 now she climbs from 100; with 800 shown before, from the
        // ground. An unchanged score stands still.
        _isAnimating = _previousScore >= 0 && _previousScore < score;
        _animTime = 0;
        ShowClimb(_isAnimating ? 0 : 1);
        // Stored as the climb begins, so closing the window halfway does not bring it back next
        // time.
        if (_isAnimating)
            Preferences.Player.Set(PreviousScoreKey, score);
        SetReachedRewards([.. _rewardPool.GetItemViews()], score);
    }

    public void SetReachedRewards(List<AirLiftEconomyItemView> itemViews, int currentScore)
    {
        // A marker without a tier compares as false and is left out.
        var reached = itemViews.FindAll(marker => marker.TierItem?.Goal <= currentScore);
        foreach (var marker in reached)
            marker.SetReached();
        // Merged as in the result popup, so that the basket shows the amounts that will be paid.
        _economyRewardPool.Init(reached.Select(marker => marker.GetItem()).MergedByType(), initDirectly: true);
        _summary.Text = Terms.Get(reached.Count > 0 ? "AirLift/InTheBasket" : "AirLift/EmptyBasket");
    }

    protected override void FitWindow()
    {
        var page = _basket.Parent!;
        _basket.Height = Canvas.Wide ? float.NaN : 190;
        // In a wide window the rewards and the countdown stand on the page itself, in a narrow one
        // inside their rows.
        _reached.MoveTo(Canvas.Wide ? page : _basket);
        _time.MoveTo(Canvas.Wide ? page : _status);
        // Comes after the move, as the place counts within the new parent: in the narrow row it is
        // the one behind `ScoreText`.
        _time.MoveToIndex(1);
    }

    protected override void Update()
    {
        base.Update();
        // Waits until the sky is on show and has been laid out, since the scroll target depends on
        // its height. Then it jumps the whole way at once.
        if (!_initPositionSet && _sky.Shown)
        {
            _sky.LayoutNow();
            FollowBalloon(1);
            _initPositionSet = true;
        }
        if (!_isAnimating)
            return;
        _animTime += Game.Delta;
        // Cleared before the last step is drawn, yet that step still runs: at 1.52 seconds the
        // share is capped at 1, so the climb ends on its target.
        _isAnimating = _animTime < ClimbSeconds;
        var way = Calc.Smooth(Math.Min(1, _animTime / ClimbSeconds));
        ShowClimb(way);
        FollowBalloon(way);
    }

    void ShowClimb(float way)
    {
        ProgressSlider.Value = float.Lerp(_startSliderValue, _targetSliderValue, way);
        // Runs evenly in metres while the balloon runs evenly along the scale. As the tiers' goals
        // lie unevenly apart, the two can differ on the way and agree at both ends.
        ScoreText.Text = AirLiftTiers.Metres((int)Math.Round(double.Lerp(_previousScore, _targetScore, way)));
        _hotAirBalloon.Offset = new(BalloonAside, ProgressSlider.Value * ProgressSlider.Height);
    }

    /// Moves the sky by this share of the way that the balloon is off its height in the window.
    void FollowBalloon(float share)
    {
        // Counts from the top of the sky. With 1170 of sky and the balloon 360 up the scale, it is
        // at 1170 - 550 = 620, and it should be 440 below the window's top, so the target is 180.
        // At the ground this gives 540, though only 1170 - 940 = 230 can be scrolled.
        var top = _sky.Content.Area.Height - (BelowTheScale + _hotAirBalloon.Offset.Y) - (WindowHeight - BalloonHeight);
        // Starts from where the sky is now, so even if she has scrolled away during the climb, the
        // last step with a share of 1 brings her back to the balloon.
        _sky.ScrollTo(new Vector2(0, float.Lerp(_sky.Window.Top, top, share)));
        _scenery.Parallax.Apply(_sky.Position.Y);
    }
}
