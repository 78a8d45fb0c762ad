/*
 * Checks which face, colour and flag a profile icon shows for the local player and for someone
 * else. The player's look is put into her document before the game begins, and a second icon is
 * set up by hand beside her own. Look turns indexes into the expected picture and colour, LookOf
 * reads them off an icon, and the pairs are compared whole.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Profile;

public sealed class AppearanceTests : WholeGame
{
    static IReadOnlyList<Cosmetic> Faces => ProfileIconItemView.ProfileIconsCosmetics.CosmeticItems;
    static IReadOnlyList<SKColor> Colors => ProfileIconItemView.ProfileColors;

    [Fact]
    public void Her_own_icons_follow_her_look_and_those_of_others_keep_theirs()
    {
        ChangeDocument(document => document.UserProfileData = new() { ProfileAvatarIndex = 1, ProfileColorIndex = 2 });
        BeginAtHome();
        var own = Scene.First<LevelView>()!.Find<ProfileIconItemView>()!;
        var other = Scene.Current.Add(new ProfileIconItemView());
        other.Setup(new() { ProfileAvatarIndex = 5, ProfileColorIndex = 6 }, isLocalUser: false, "SE");
        Assert.Equal(Look(1, 2), LookOf(own));

        ProfileIconItemView.SaveProfile(Faces[3], Colors[4]);
        // Going inactive and active again gives this icon a chance to take over the look that was
        // just saved; it must still show 5 and 6.
        other.Active = false;
        other.Active = true;
        Assert.Equal((Look(3, 4), Look(5, 6)), (LookOf(own), LookOf(other)));

        // Instead of a look from a newer game the first one is shown. A flag stays until another country comes, and goes with one that does not exist.
        ExpectError("Invalid color index: 99");
        other.Setup(new() { ProfileAvatarIndex = 99, ProfileColorIndex = 99 }, isLocalUser: false, "fr");
        Assert.Equal(Look(0, 0), LookOf(other));
        other.Setup(new() { ProfileAvatarIndex = 7 }, isLocalUser: true);
        Assert.Equal(Look(1, 2), LookOf(other));
        Assert.Equal("flag:fr", ((Image)Assert.Single(other.FlagTransform.Children)).Picture!.Name);
        other.Setup(new(), isLocalUser: false, "../icons/star");
        Loop.Step();
        Assert.Empty(other.FlagTransform.Children);
    }

    static (Picture?, SKColor) Look(int face, int color) => (Faces[face].IconSprite, Colors[color]);

    static (Picture?, SKColor) LookOf(ProfileIconItemView icon) => (icon.IconImage.Picture, icon.BackgroundImage.Color);
}
