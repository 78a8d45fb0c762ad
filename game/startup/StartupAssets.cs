/*
 * Hands out the screens and dialogs that the start needs before the game's own screens run, and
 * two developer doors that open a dialog on demand. `Assets` makes one `StartupAssets` at the
 * first read and keeps it, and the screens themselves come from the shared catalogue.
 */
namespace Wendlow;

partial class Assets
{
    public StartupAssets Startup => field ??= new(_catalogue);
}

/// Screens that are there before the game is.
public sealed class StartupAssets(Catalogue assets)
{
    public FlowStackHandle Screens => assets.Get<FlowStackHandle>();

    public SplashViewController Splash => assets.Get<SplashViewController>();

    public ToolTipManagerData ToolTipManagerData => assets.Get<ToolTipManagerData>();

    public ViewLoader VideoViewLoader { get; } = ViewLoader.Template(() => new OlvixVideoPlayerProView());

    public ConfirmViewController Confirm => assets.Get<ConfirmViewController>();

    public ConfirmViewController UpdateGameDialog => assets.Get<ConfirmViewController>(LayOverSplash);
    public ConfirmViewController AccountDeletedNotice => assets.Get<ConfirmViewController>(LayOverSplash);

    /// Something has failed, at the start or later, and is tried again.
    public ErrorViewController StartupError => assets.Get<ErrorViewController>();

    /// The game as a whole has failed.
    public ErrorViewController GameError => assets.Get<ErrorViewController>();

    public PrivacyPolicyViewController PrivacyPolicy => assets.Get<PrivacyPolicyViewController>();

    /// Asks anew, whatever was answered before. Declining ends the game.
    public DevDoor PrivacyPolicyDoor => assets.Get<DevDoor>(it => it.To("Privacy policy", stack =>
    {
        // The stored answer is overwritten before the flow begins, so it is gone even if the flow
        // is left halfway.
        Preferences.Device.Set(PrivacyPolicyController.ACCEPTED_GDPR_PREFKEY, 0);
        PrivacyPolicy.ReadMoreLink = Addresses.PrivacyPolicy;
        return new PrivacyPolicyController().PrivacyPolicyFlow(PrivacyPolicy, stack);
    }));

    public DevDoor NoticeDoor => assets.Get<DevDoor>(it => it.To("Notice", stack =>
    {
        // Made anew at each opening instead of being taken from the catalogue, and its view is
        // destroyed after use.
        var notice = new InfoViewController { ViewLoader = ViewLoader.Template(() => new ConfirmView(), destroyAfterUse: true) };
        notice.Init(App.Name, $"Version {App.Version}", "OK");
        return stack.Push(notice);
    }));

    /// <summary>
    /// Puts the dialog's view on the errors layer. `Confirm` goes without this setup.
    /// </summary>
    static void LayOverSplash(ConfirmViewController dialog) => dialog.ViewLoader = ViewLoader.Template(() => new ConfirmView { Layer = Layers.Errors });
}
