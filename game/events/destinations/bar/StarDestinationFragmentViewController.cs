/*
 * Prepares the card for a visit and turns its three buttons into flow actions. `Init` comes first:
 * it binds the event content to the place, asks for the score, registers the points item and then
 * fills the views. Afterwards `UpdateScores` passes new scores on to the card, and `AddActions`
 * opens the rewards, the toplist or the toast of winnings. The score itself lies in the event
 * content, which the bar on the card reads too.
 */
namespace Wendlow;

/// Runs the card over the board while the player is at a far place.
public sealed class StarDestinationFragmentViewController : BaseFragmentViewController
{
    StarDestinationTopView? _topView;
    EconomyItemToast _toastView = null!;
    string _name = "";

    public ViewLoader TopViewLoader { get; set; } = null!;
    public ViewLoader ToastLoader { get; set; } = null!;
    public StarDestinationEventContent DestinationEventContent { get; set; } = null!;
    public StarDestinationToplistViewController StarDestinationToplistViewController { get; set; } = null!;
    public StarDestinationRewardsViewController StarDestinationRewardsViewController { get; set; } = null!;
    public Economy Economy => Wallet.Economy;

    /// <summary>
    /// The content keeps a long, but goals and the views count in int, so a score has to stay
    /// within that range.
    /// </summary>
    int Score => (int)DestinationEventContent.CachedScore;

    public async Task Init(SpecialDestinationConfig currentStarDestinationConfig, HomeViewController homeViewController, WendlowTeamData teamData,
        GameEvent sDEvent, BackgroundImageCache cityImageCache)
    {
        _name = currentStarDestinationConfig.CityName;
        // Has to precede the next steps: `UpdateScore` throws while no event is bound, and the
        // points item takes its goals from the `Tiers` set here.
        DestinationEventContent.Init(currentStarDestinationConfig, sDEvent);
        // Without an answer the bar begins at 0, until the next round.
        DestinationEventContent.CachedScore = await ServiceCalls.Ask(DestinationEventContent.UpdateScore);
        var itemConfig = new StarDestinationItemConfig(Economy, currentStarDestinationConfig.Data.Name, DestinationEventContent.Tiers);
        itemConfig.Register();
        // Comes after the wait for the score. Until then, on a first visit, `_topView` is null:
        // score updates end at once and `AddActions` adds nothing.
        _topView = TopViewLoader.GetView<StarDestinationTopView>()!;
        _toastView = ToastLoader.GetView<EconomyItemToast>()!;
        StarDestinationToplistViewController.Init(currentStarDestinationConfig, teamData, sDEvent, cityImageCache);
        // Not awaited, so the card is filled while the board still brings it in.
        homeViewController.HomeViewTabViewController.ShowStarDestinationUI().Forget();
        await _topView.Init(homeViewController, itemConfig, DestinationEventContent, currentStarDestinationConfig, teamData);
    }

    public Task UpdateScores() => _topView?.UpdateScore() ?? Task.CompletedTask;

    public void ClearCallbacks() => _topView?.ClearCallback();

    public Task OpenToplist(FlowStack stack, CancellationToken token) =>
        token.IsCancellationRequested ? Task.CompletedTask : stack.Push(StarDestinationToplistViewController);

    public override Task Load(FlowStack stack, CancellationToken token) => Note("LOAD SD");

    public override Task Unload(CancellationToken token) => Note("UNLOAD SD");

    public override Task Deactivate(CancellationToken token) => Note("DEACTIVATE SD");

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (_topView is not { } top)
            return;
        actions.Add(new FlowAction(top.RewardsButton.OnClickAsync, () =>
        {
            // Runs at the click, so the list is marked by the score of that moment and not by the
            // one at the time the action was added.
            StarDestinationRewardsViewController.Init(_name, DestinationEventContent.Tiers, Score);
            return stack.Push(StarDestinationRewardsViewController);
        }));
        actions.Add(new FlowAction(top.ToplistButton.OnClickAsync, () => OpenToplist(stack, token)));
        actions.Add(new FlowAction(top.ToastButton.OnClickAsync, () => ShowWinnings(top, token)));
    }

    static Task Note(string line)
    {
        Log.Info(line);
        return Task.CompletedTask;
    }

    /// The toast hangs below its button, which stands at the upper edge.
    Task ShowWinnings(StarDestinationTopView top, CancellationToken token)
    {
        // Neither null nor an empty list opens a toast.
        if (top.GetRewards(Score) is not { Count: > 0 } items)
            return Task.CompletedTask;
        // `Init` sets the toast right after the top view with no wait between them, so an action
        // made for the top view finds it there.
        _toastView.Init(items, top.ToastButton.WorldPosition, up: true, titleTextTerm: null, mergeRewards: true);
        return _toastView.Show(token);
    }
}
