namespace Wendlow;

/// Holds the screen until its host has shown a city's name. Nothing opens it in play: there `LocalsIntroductionViewController` welcomes the player.
public sealed class CityIntroViewController : ManagedViewController<CityIntroView>
{
    public CityIntroViewController() => ViewLoader = ViewLoader.Template(() => new CityIntroView());

    public override void InitView(CityIntroView view) => view.Init();

    public override async Task InternalPush(FlowStack stack, CityIntroView view, CancellationToken token)
    {
        using var deaf = Flow.HoldBackKey();
        await Game.Until(() => IsClosing, Game.RunToken);
    }
}
