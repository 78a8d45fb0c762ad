namespace Wendlow;

/// Celebrates a city whose page in the passport is full, and ends by itself. Happy locals have their own `LocalsCelebrationViewController`.
public sealed class CityCompletedVFXViewController : ManagedViewController<CityCompletedVfxView>, IHUDFilter
{
    readonly FindInSceneViewLoader _completedExplosions = new();
    CityConfig _cityConfig = null!;

    public CityCompletedVFXViewController() => ViewLoader = ViewLoader.Template(() => new CityCompletedVfxView(), destroyAfterUse: true);

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public void Init(CityConfig cityConfig) => _cityConfig = cityConfig;

    public override void InitView(CityCompletedVfxView view)
    {
        view.Init(_cityConfig);
        view.CompletedExplosionsView = _completedExplosions.GetView<CompletedExplosions>();
    }

    public override async Task InternalPush(FlowStack stack, CityCompletedVfxView view, CancellationToken token)
    {
        using var deaf = Flow.HoldBackKey();
        await view.Animate();
    }
}
