namespace Wendlow;

/// Holds the screen while its host lets a city's name be seen. Only the host closes it.
public sealed class CityIntroViewController : ManagedViewController<CityIntroView>
{
    public CityIntroViewController() => ViewLoader = ViewLoader.Template(() => new CityIntroView());

    public override void InitView(CityIntroView view) => view.Init();

    protected override async Task InternalPush(FlowStack stack, CityIntroView view, CancellationToken token)
    {
        while (!IsClosing)
        {
            // A set that waits in front keeps the back key from the screens below.
            using var actions = new ForceableFlowActions(stack.FlowPath, token, backEnabled: false);
            actions.Add(new FlowAction(end => Game.Until(() => false, end), () => { }));
            await actions.OnInvokeAsync();
        }
    }
}
