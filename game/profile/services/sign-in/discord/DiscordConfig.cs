namespace Wendlow;

public sealed class DiscordConfig
{
    /// The game's client id at Discord.
    public ulong ApplicationId { get; set; }
}
