namespace Wendlow;

/// The badges of teams. A team stores the position of its own.
partial class WendlowManager
{
    public const string TeamAvatarsLabel = "TeamAvatars";

    static readonly PerRun<List<Picture>?> OwnTeamAvatars = new(() => null);

    /// In the order of their names; empty until they are loaded.
    public static IReadOnlyList<Picture>? TeamAvatarSprites => OwnTeamAvatars.Value;

    public static void BuildTeamAvatarSpriteReferences() => LoadTeamAvatars(OwnTeamAvatars.Value = []).Forget();

    /// The first one for a position that does not exist.
    public static Picture? GetTeamAvatarSprite(int avatarIndex) => TeamAvatarSprites?.ElementAtOrDefault(avatarIndex) ?? TeamAvatarSprites?.FirstOrDefault();

    static async Task LoadTeamAvatars(List<Picture> sprites)
    {
        if (await AddressablesManager.LoadAssets<Picture>(TeamAvatarsLabel) is { } loaded)
            sprites.AddRange(loaded.OrderBy(sprite => sprite.Key, StringComparer.Ordinal).Select(sprite => sprite.Value));
        else
            Log.Error($"Failed to load assets for label: \"{TeamAvatarsLabel}\"");
    }
}
