/*
 * Runs a raid from the splash to the return to the board. `Init` fixes the opponent and the
 * rewards, `InitView` clears the flags and starts building the stage, and `InternalPush` waits for
 * that, asks the questions and then listens for a throw, a change of city or a way out. Each way
 * out goes through `CloseAttackView`, and `TeardownView` gives camera and music back. `_opponent`
 * is the city on the stage now, `_originEnemy` the one the raid began with.
 */
namespace Wendlow;

/// A raid on another player's city: up to three questions until one is answered right, then one ball at one of her locals. True when it was thrown.
public sealed partial class AttackOpponentViewController : ManagedResultViewController<bool, AttackOpponentView>, IHUDFilter, ICurrencyHUDFilter
{
    /// Seconds.
    public const float CameraTurn = 1;

    const string Music = "PvpMusic";
    const float SplashTime = 1, BallLeaves = 0.5f;
    const float Fade = 0.3f, CameraAngle = -10;

    PVPSplashView? _pvpSplashView;
    BackgroundImageCache _cityImageCache = null!;
    WendlowAttackUserData _opponent = null!;
    WendlowAttackUserData? _originEnemy;
    /// <summary>
    /// Started by `InitView` and awaited by `InternalPush`, so the city is put up behind the
    /// splash.
    /// </summary>
    Task _building = Task.CompletedTask;
    int _successfulAttackCashAmount, _failedAttackCashAmount;
    bool _correct, _raided;

    public AttackOpponentViewController() => ViewLoader = ViewLoader.Template(() => new AttackOpponentView());

    /// <summary>
    /// The area outlives a raid, which is why `TeardownView` has to clear it.
    /// </summary>
    public PrefabContainerViewLoader PvpAttackAreaViewLoader { get; } = new(() => new PvpAttackAreaView(), destroyAfterUse: false);
    public BoardViewController BoardViewController { get; set; } = null!;
    public IItemFactory CashItemConfig { get; set; } = null!;
    public ItemVisualsHandle? RewardVisualsHandle { get; set; }
    public ChangeOpponentViewController ChangeOpponentViewController { get; set; } = null!;

    /// Says why a raid cannot be.
    public ConfirmViewController Notice { get; set; } = null!;

    /// <summary>
    /// Reads through the view, so it is of use only after `InitView` has set the area there.
    /// </summary>
    PvpAttackAreaView Stage => View.PvpAttackAreaView;
    BoardCamera Camera => BoardViewController.BoardCamera;

    /// The splash is on the screen already; this screen takes it away.
    public void Init(WendlowAttackUserData? attackUser, BackgroundImageCache cityImageCache, PVPSplashView? pvpSplashView)
    {
        // Without an opponent nothing is changed, and the fields keep what an earlier call put
        // there.
        if (attackUser == null)
            return;
        _pvpSplashView = pvpSplashView;
        _cityImageCache = cityImageCache;
        _opponent = _originEnemy = attackUser;
        // Rewards come from the city of the raider, not of the opponent, so going to another
        // opponent does not change them.
        _successfulAttackCashAmount = BoardViewController.CurrentCityConfig.RandomAttackReward.Amount;
        _failedAttackCashAmount = BoardViewController.CurrentCityConfig.RandomAttackMissReward.Amount;
    }

    /// She wanted to throw, but the service has not stored the raid.
    public bool MissedAnswer { get; private set; }

    /// <summary>
    /// The value has to be in place when `LoadQuestionView` ends, because `AskUntilRight` reads it
    /// right afterwards.
    /// </summary>
    public void Answered(bool correct) => _correct = correct;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [BoardViewController.Home.CurrencyHUD, BoardViewController];

    public IEnumerable<IItemFactory> GetActiveCurrencies() => [CashItemConfig];

    public override void InitView(AttackOpponentView view)
    {
        _correct = _raided = MissedAnswer = false;
        view.Reset();
        PvpAttackAreaViewLoader.Init(Scene.Current);
        // `BuildStage` reaches the area through the view, so this must come before the build is
        // started.
        view.PvpAttackAreaView = PvpAttackAreaViewLoader.GetView<PvpAttackAreaView>()!;
        _building = Guard.Await("The scene of a raid could not be set.", BuildStage);
    }

    /// <summary>
    /// The ball gets half a second to leave; then the stage hides while the overlay fades for 0.3
    /// seconds. `Close` comes last, or the screen would go before the fade is seen. `pressedX`
    /// matters only to how the ball is hidden.
    /// </summary>
    public async Task CloseAttackView(CancellationToken token, bool pressedX)
    {
        Stage.HideBall(pressedX);
        await Game.Seconds(BallLeaves, token);
        Stage.Hide(token).Forget();
        await View.MainCG.FadeTo(0, Fade).Ended;
        Close();
    }

    protected override async Task<bool> InternalPush(FlowStack stack, AttackOpponentView view, CancellationToken token)
    {
        // The splash stays for at least a second, and longer if the city is not ready, so a
        // half-built stage is not shown.
        await Game.Seconds(SplashTime, token);
        await _building;
        if (_pvpSplashView != null)
            await _pvpSplashView.Hide(token, waitForAnimations: true);
        BoardViewController.StopCityAudio();
        AudioManager.Instance.PlayAudioClip(Music, fadeTime: 1);
        // With all tries used up the raid ends without a throw, and the actions below are never
        // offered.
        if (!await AskUntilRight(view, token))
        {
            await CloseAttackView(token, pressedX: false);
            return false;
        }
        // From here on the player may leave by the button; during the questions `Reset` has kept
        // it hidden.
        view.CloseButton.Active = true;
        view.ShowWhatIsNext(throws: true);
        view.SetChangeOpponentBtnActive(OtherRaiders.Count > 0);
        Stage.EnableCrosshairs(true);
        await RunActions(actions =>
        {
            actions.OnBack(() => CloseAttackView(token, pressedX: true));
            // Waits for a click on a local in the scene itself. `Strike` gets null when there was
            // none and ignores it.
            actions.Add<LocalSight?>(Camera.WaitForLocalSightClicked, sight => Strike(sight, token));
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, () => CloseAttackView(token, pressedX: true));
            actions.Add(new FlowAction(view.ChangeOpponentButton.OnClickAsync, () => OnChangeOpponentPressed(stack, token)));
            actions.Add(new FlowAction(view.GoBackToOpponentButton.OnClickAsync, OnGoBackToPreviousOpponent));
        });
        // Says that a raid was stored, not that it hit: a blocked ball gives true as well, whereas
        // leaving or a raid that was not stored gives false.
        return _raided;
    }

    /// Camera and music go back to the board however the raid has ended.
    protected override void TeardownView(AttackOpponentView view)
    {
        _originEnemy = null;
        _correct = false;
        // When the game is shutting down or the area is gone, there is no scene left to restore.
        if (Game.RunToken.IsCancellationRequested || !view.PvpAttackAreaView.IsAlive())
            return;
        view.PvpAttackAreaView.Clear();
        Camera.ResetZoomedInAngle(CameraTurn);
        // `BuildStage` focused the stage without letting go by itself, so the focus is released
        // here before the camera turns to the player's piece.
        Camera.ReleaseFocus(resetZoom: true);
        Camera.FocusOn(BoardViewController.BoardGame.PlayerItem!, releaseAfterReached: false, focusZoom: false, yOffset: 0);
        AudioManager.Instance.StopAudioClip(Music, Fade);
        BoardViewController.StartCityAudio();
    }

    /// False when all tries are used up.
    async Task<bool> AskUntilRight(AttackOpponentView view, CancellationToken token)
    {
        while (true)
        {
            await view.MainCG.FadeTo(1, Fade).Ended;
            await view.BottomCG.FadeTo(0, Fade).Ended;
            await BoardViewController.PreloadQuestions(null);
            // The question has a ribbon of its own in the same place.
            view.MainCG.Alpha = 0;
            await BoardViewController.LoadQuestionView(QuestionType.AttackQuestion, token);
            // Not awaited, so that the whole overlay and its lower part come back together; the
            // wait below covers both, as they take equally long.
            view.MainCG.FadeTo(1, Fade);
            await view.BottomCG.FadeTo(1, Fade).Ended;
            view.ShowedQuestion = true;
            if (_correct)
                return true;
            // It begins at -1, so this makes it the place of the try that has just been used.
            view.WrongCounter++;
            await view.SetAttackChanceUsed();
            // With three tries the counter reads 0, 1 and 2 after the wrong answers: 0 and 1 are
            // below 2 and lead to another question, while 2 ends the raid.
            if (view.WrongCounter < view.AttackChances.Count - 1)
                continue;
            Log.Info("WRONG COUNTER AFTER" + view.WrongCounter);
            return false;
        }
    }
}
