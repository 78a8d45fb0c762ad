/*
 * Shows what the chest has brought, pays it, and keeps the camera on the briefcase meanwhile.
 * `InitView` clears the last result, `FetchPlayers` works out `_rewards`, and `Hide` pays them
 * while the briefcase opens. `Show` suspends the home screen with the task of `_shown`, which
 * stays pending until `GiveBoardBack` completes it from `Hide` or `TeardownView`.
 */
namespace Wendlow;

/// The result of the team's chest. When it closes, the briefcase on the board opens and the rewards fly.
public sealed class TeamChestCollectViewController : GameEventPopupBaseViewController<TeamChestCollectView, TeamChestEventContent, WendlowEventUserData>
{
    const string Reason = "Travel Suitcase Reward";

    readonly FindInSceneViewLoader _chestViewLoader = new(), _popupViewLoader = new();
    BriefcaseAnimatedParticleController? _briefcaseAnimation;
    /// <summary>
    /// Null means that no result has come, and the briefcase stays shut; an empty list is a result
    /// without prizes.
    /// </summary>
    List<IEconomyItem>? _rewards;
    TaskCompletionSource? _shown;
    Task _homeIsBack = Task.CompletedTask;

    public HomeViewController Home { get; set; } = null!;

    /// A far place has no briefcase.
    public override void InitView(TeamChestCollectView view)
    {
        _briefcaseAnimation = _chestViewLoader.GetView<BriefcaseAnimatedParticleController>() is { Shown: true } briefcase ? briefcase : null;
        _rewards = null;
        view.ShowResult(null, [], WendlowManager.TeamsManager.MyTeam);
        base.InitView(view);
    }

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FeatureContent?.RankRewards);

    protected override async Task Show(CancellationToken token)
    {
        var homeHasLeft = new TaskCompletionSource();
        // The local ties the callback to this showing, even if the field gets a new source later.
        var shown = _shown = new();
        _homeIsBack = Home.PublicSuspend(() =>
        {
            homeHasLeft.SetResult();
            return shown.Task;
        });
        // Waiting for the callback alone would never end if the suspension finished without
        // calling it.
        await Task.WhenAny(homeHasLeft.Task, _homeIsBack);
        _popupViewLoader.GetView<PopupView>()?.ForceHideBlur();
        LookAtBriefcase(releaseAfterReached: false, yOffset: 0.5f);
        await base.Show(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        using var hold = Flow.HoldBackKey();
        // `OpenBriefcase` is called while the arguments are evaluated, so the popup is already
        // closing when `PayResult` receives the task.
        await PayResult(_rewards?.MergedByType(), Reason, OpenBriefcase(token), token);
        // This must come before the wait for `_homeIsBack`, since home was handed a task that
        // completes only here.
        GiveBoardBack();
        if (_rewards != null)
            _briefcaseAnimation?.PlayClose();
        await _homeIsBack;
    }

    /// `Hide` gives the board back, but is never called for a screen that has failed.
    protected override void TeardownView(TeamChestCollectView view) => GiveBoardBack();

    /// Only the highest tier is paid, and with it what her rank wins.
    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        if (!await base.FetchPlayers(showLoading))
            return false;
        SetTopPlayerRewards();
        // With 160 points and goals of 60, 150 and 300, two tiers are reached and `Shown` is the
        // second: it brings 50 dice, not 20 and 50 together.
        var standing = FeatureContent!.StandingOf(EventPlayers!);
        var forAll = standing.Reached > 0 ? standing.Shown.TierReward.EconomyItems() : [];
        _rewards = ChestStanding.InHerCity([.. forAll, .. View.Standings.RewardOf(OlvixApi.PlayerID)]);
        View.ShowResult(standing, _rewards, WendlowManager.TeamsManager.MyTeam);
        return true;
    }

    /// It stays shut on a result that has not come.
    async Task OpenBriefcase(CancellationToken token)
    {
        await base.Hide(token);
        if (_rewards == null || _briefcaseAnimation == null)
            return;
        LookAtBriefcase(releaseAfterReached: true, yOffset: 0.2f);
        await _briefcaseAnimation.PlayChestOpen();
    }

    void LookAtBriefcase(bool releaseAfterReached, float yOffset)
    {
        if (_briefcaseAnimation != null)
            BoardCamera.Instance?.FocusOn(_briefcaseAnimation, releaseAfterReached, focusZoom: true, yOffset);
    }

    void GiveBoardBack()
    {
        // A second `SetResult` would throw, so only a pending source gets past this.
        // `TeardownView` after `Hide` therefore does nothing, nor does it for a screen that was
        // never shown.
        if (_shown is not { Task.IsCompleted: false } || Game.RunToken.IsCancellationRequested)
            return;
        BoardCamera.Instance?.ReleaseFocus(resetZoom: true);
        _shown.SetResult();
    }
}
