/*
 * Hands out the screens and settings for accounts through the catalogue, and sets on them what
 * they need from the other assets.
 */
namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Made at the first access and then kept, so later reads share one `AccountAssets`.
    /// </summary>
    public AccountAssets Accounts => field ??= new(_catalogue, this);
}

/// Signing in, the choice between two journeys, and the newsletter.
public sealed class AccountAssets(Catalogue assets, Assets all)
{
    /// `LocalDiscord` takes any id.
    public DiscordConfig OlvixDiscordConfig => assets.Get<DiscordConfig>(it => it.ApplicationId = 1);

    public TestAccountViewController TestAccountScreen => assets.Get<TestAccountViewController>();

    public SelectSessionViewController SelectSessionScreen => assets.Get<SelectSessionViewController>(it =>
    {
        it.FlowStackHandle = all.Startup.Screens;
        it.CityConfigBuilder = all.Cities.CityConfigBuilder;
        it.LeaveDialog = LeaveDialog;
    });

    public ConfirmViewController LeaveDialog => assets.Get<ConfirmViewController>();

    /// <summary>
    /// The view needs the row visuals of `Items`, so the loader is set here, where `all` is at
    /// hand.
    /// </summary>
    public NewsletterSignupViewController NewsletterScreen =>
        assets.Get<NewsletterSignupViewController>(it => it.ViewLoader = ViewLoader.Template(() => new NewsletterSignupView(all.Items.RowVisuals)));
}
