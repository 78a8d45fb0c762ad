/*
 * Holds the sign-in and the newsletter client behind static properties, which the start fills.
 */
namespace Wendlow;

partial class WendlowManager
{
    static readonly PerRun<SocialConnect?> OwnSocialConnect = new(() => null);
    /// <summary>
    /// Before the start fills it, an empty client stands here, whose `IsClaimed` is false.
    /// </summary>
    static readonly PerRun<NewsletterManager> OwnNewsletter = new(() => new());

    public static SocialConnect? SocialConnectManager
    {
        get => OwnSocialConnect.Value;
        set => OwnSocialConnect.Value = value;
    }

    public static NewsletterManager NewsletterManager
    {
        get => OwnNewsletter.Value;
        set => OwnNewsletter.Value = value;
    }
}
