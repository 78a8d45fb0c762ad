/*
 * An invitation is tracked if tracking exists, then started, then reported without waiting.
 */
namespace Wendlow;

partial class WendlowUserDataManager
{
    public static void InviteFriends()
    {
        KolvaneTrackingController.Instance?.FriendsInvited();
        Content.InviteFriends();
        WendlowDataManager.TellOfInvitation().Forget();
    }
}
