/*
 * Leads tests from the board through the menu to the profile and on to its editor. Profile and
 * Editor look up their page at each use, so they can be used only while that page exists.
 */
using Wendlow;

namespace Tests.Profile;

/// For tests that begin in the player's own profile.
public abstract class ProfileGame : MenuGame
{
    private protected static ProfilePopupView Profile => Scene.First<ProfilePopupView>()!;
    private protected static EditProfilePopupView Editor => Scene.First<EditProfilePopupView>()!;
    private protected static WendlowUserData Document => WendlowUserDataManager.Data;

    private protected void OpenProfile()
    {
        OpenMenu();
        Press(Scene.First<MainMenuView>()!.ProfileButton);
    }

    private protected void OpenEditor()
    {
        OpenProfile();
        Press(Profile.EditProfileButton);
    }

    private protected void Press(Node2D button)
    {
        Player.Tap(button);
        Settle();
    }

    private protected void Write(Field field, string text)
    {
        // Emptied first, so that the typed text replaces the old one instead of joining it.
        field.Text = "";
        Player.Tap(field);
        Player.Type(text);
    }

    private protected void Settle()
    {
        // Work that ends may start more, so waiting and checking for outside work take turns three
        // times.
        for (var i = 0; i < 3; i++)
        {
            Player.Wait(0.35f);
            Loop.StepUntil(() => !Loop.WorksOutside);
        }
    }
}
