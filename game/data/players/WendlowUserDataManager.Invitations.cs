namespace Wendlow;

/// Asking friends to come along.
partial class WendlowUserDataManager
{
    /// A desktop shares by its clipboard.
    public static void InviteFriends() => Clipboard.Text = WendlowManager.DataManager.GetInvitation().Text;
}
