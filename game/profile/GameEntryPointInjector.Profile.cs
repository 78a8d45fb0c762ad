/*
 * Hands the shared looks and dialogs to WendlowManager. RegisterShared must run before icons such
 * as ProfileIconItemView read the cosmetic config from there.
 */
namespace Wendlow;

/// The looks of players and teams, which many screens share.
partial class GameEntryPointInjector
{
    void RegisterShared()
    {
        WendlowManager.ProfileCosmeticConfig = assets.Cosmetics.ProfileCosmeticConfig;
        WendlowManager.ProfilePopupViewController = assets.Profile.ProfileScreen;
        assets.Profile.AvatarPicker.DefaultOwnedAvatars = [.. assets.Content.Cosmetics.Avatars.Where(it => it.Free).Select(it => it.Id)];
        WendlowManager.ConfirmViewController = assets.Startup.Confirm;
    }

    void LoadTeamBadges()
    {
        // The label is filled before the manager builds its references to team avatars.
        AddressablesManager.Label(WendlowManager.TeamAvatarsLabel, CosmeticAssets.TeamBadges());
        WendlowManager.BuildTeamAvatarSpriteReferences();
    }
}
