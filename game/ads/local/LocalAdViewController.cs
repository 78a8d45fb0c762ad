namespace Wendlow;

/// Shows a poster, and ends by itself when its time is up. False when the player has broken it off.
public sealed class LocalAdViewController : ManagedResultViewController<bool, LocalAdView>
{
    public const float Seconds = 6;

    int _shown;
    bool _rewarded;

    public LocalAdViewController() => ViewLoader = ViewLoader.Template(() => new LocalAdView(), destroyAfterUse: true);

    public void Init(bool rewarded) => _rewarded = rewarded;

    public override void InitView(LocalAdView view) => view.Init(Poster.All[_shown++ % Poster.All.Count], _rewarded, Seconds);

    protected override async Task<bool> InternalPush(FlowStack stack, LocalAdView view, CancellationToken token)
    {
        var watched = false;
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("Over", end => Game.Until(() => view.IsOver, end), () =>
            {
                watched = true;
                Close();
            });
        });
        return watched;
    }
}
