namespace Wendlow;

/// Says that a season is over, and leads to the one that runs now.
public sealed class PassExpireViewController : ManagedViewController<PassExpireView>
{
    int _passId;

    public EventFeatureController FeatureController { get; set; } = null!;
    public EventContent PassContent { get; set; } = null!;

    public void Init(int passId) => _passId = passId;

    public override void InitView(PassExpireView view) => view.Init(_passId);

    public override Task InternalPush(FlowStack stack, PassExpireView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, () => OpenRunningSeason(stack, view, token));
        actions.Add("Ok", view.OkButton.OnClickAsync, () => OpenRunningSeason(stack, view, token));
    });

    /// Between two seasons there is none to open, so the popup only closes.
    async Task OpenRunningSeason(FlowStack stack, PassExpireView view, CancellationToken token)
    {
        var season = FeatureController.GetActiveFeatures().Find(feature => feature.TypeName == PassContent.TypeName);
        if (season.Feature == null || PassContent.GetViewController() is not (IGameEventPopupController pass and IViewController screen))
        {
            Close();
            return;
        }
        pass.Init(season);
        await this.GiveWayTo(screen, view, stack, token);
    }
}
