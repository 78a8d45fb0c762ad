namespace Wendlow;

/// Lets the player fly to a far place, or collect what her team has won at one.
public sealed class StarDestinationsPopupViewController : ManagedViewController<StarDestinationsPopupView>, IGameEventPopupController
{
    public StarDestinationsPopupViewController() => ViewLoader = ViewLoader.Template(() => new StarDestinationsPopupView());

    public HomeViewController HomeViewController { get; set; } = null!;
    public StarDestinationCollectViewController StarDestinationCollectViewController { get; set; } = null!;

    public void Init(FeatureContentTuple featureContentTuple) =>
        Log.Info($"INIT STAR DESTINATIONS {featureContentTuple.FeatureContent}  {featureContentTuple.Feature}");

    public override void InitView(StarDestinationsPopupView view) { }

    public Task OnPressedVisit(SpecialDestinationBackendData data, FlowStack stack, CancellationToken token) =>
        HomeViewController.OpenStarDestination(data, stack, token);

    /// The result is that of the time when she was there, whichever the record names now.
    public Task OnPressedCollect(SpecialDestinationBackendData data, FlowStack stack, CancellationToken token)
    {
        if (token.IsCancellationRequested || WendlowUserDataManager.GetJoinedStarDestinationEvent(data.Id) is not { } joined)
            return Task.CompletedTask;
        data.SpecialDestinationOccurrenceId = joined.OccurrenceID;
        StarDestinationCollectViewController.Init(data, HomeViewController.CityImageCache);
        return stack.Push(StarDestinationCollectViewController);
    }

    public override Task InternalPush(FlowStack stack, StarDestinationsPopupView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        foreach (var row in view.DestinationsItemViewPool.GetItemViews())
        {
            actions.Add(new FlowAction(row.VisitButton.OnClickAsync, () => Visit(row.Data)));
            actions.Add(new FlowAction(row.CollectButton.OnClickAsync, async () =>
            {
                await OnPressedCollect(row.Data, stack, token);
                row.Setup().Forget();
            }));
        }
    });

    /// The card leaves at once, or it would lie over the whole flight; and the flight does not end with the popup's token.
    Task Visit(SpecialDestinationBackendData data)
    {
        Close();
        return Task.WhenAll(View.Hide(default), OnPressedVisit(data, Stack, Game.RunToken));
    }

    protected override async Task Show(CancellationToken token)
    {
        View.SetLoading(true);
        await base.Show(token);
        await Leavable.Await(Fill, View.CloseButton, Close, Token);
    }

    protected override Task Hide(CancellationToken token) => View.Active ? base.Hide(token) : Task.CompletedTask;

    async Task Fill() =>
        await View.Init(await WendlowManager.DataManager.GetSpecialDestinations().WaitAsync(Token) ?? [], HomeViewController.CityImageCache);
}
