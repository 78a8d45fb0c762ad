namespace Wendlow;

partial class Assets
{
    public StartupAssets Startup => field ??= new(_all);
}

/// Screens that are there before the game is.
public sealed class StartupAssets(Catalogue assets)
{
    /// Where the stack of screens is found once it runs.
    public FlowStackHandle Screens => assets.Get<FlowStackHandle>();

    public SplashViewController Splash => assets.Get<SplashViewController>();

    /// A step of the start has failed and is tried again.
    public ErrorViewController StartupError => assets.Get<ErrorViewController>();

    /// The game as a whole has failed.
    public ErrorViewController GameError => assets.Get<ErrorViewController>();
}
