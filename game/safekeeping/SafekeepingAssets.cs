namespace Wendlow;

partial class Assets
{
    public SafekeepingAssets Safekeeping => field ??= new(_catalogue);
}

/// What the player is told and asked when her journey is in danger.
public sealed class SafekeepingAssets(Catalogue assets)
{
    public ConfirmViewController RecoveryDialog => assets.Get<ConfirmViewController>(OverEverything);

    public ConfirmViewController UnsavedQuitDialog => assets.Get<ConfirmViewController>(OverEverything);

    public ConfirmViewController MovedDialog => assets.Get<ConfirmViewController>(OverEverything);

    static void OverEverything(ConfirmViewController dialog) => dialog.ViewLoader = ViewLoader.Template(() => new ConfirmView { Layer = Layers.Errors });
}
