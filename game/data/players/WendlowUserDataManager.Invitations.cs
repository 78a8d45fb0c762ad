namespace Wendlow;

/// Asking friends to come along.
partial class WendlowUserDataManager
{
    public static void InviteFriends()
    {
        Content.InviteFriends();
        WendlowDataManager.TellOfInvitation().Forget();
    }
}
