/*
 * Holds the application's id, which `SocialConnectDiscordProvider` sends with authorizations and
 * token requests.
 */
namespace Wendlow;

public sealed class DiscordConfig
{
    public ulong ApplicationId { get; set; }
}
