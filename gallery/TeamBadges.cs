using Wendlow;

namespace Gallery;

/// For samples that show a team's badge.
static class TeamBadges
{
    public static void Load()
    {
        AddressablesManager.Label(WendlowManager.TeamAvatarsLabel, CosmeticAssets.TeamBadges());
        WendlowManager.BuildTeamAvatarSpriteReferences();
    }
}
