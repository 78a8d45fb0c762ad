using System.Net;

namespace Wendlow;

/// Where the game sends the player when she leaves it. A page that the settings do not name is one of the service's own.
public static class Addresses
{
    public static string Community => Page("CommunityPageAddress", "/about/community");
    public static string Store => Page("StorePageAddress", "/about/store");

    /// Empty as long as there is no such chat.
    public static string Discord => Setting("discord_invite_link");

    /// Empty as long as there is no such text.
    public static string PrivacyPolicy => Setting("PrivacyPolicyAddress");

    public static string SupportMail => Setting("SupportMailAddress");
    public static string FeedbackMail => Setting("FeedbackMailAddress");

    public static void OpenDiscord()
    {
        if (Discord == "")
            Log.Error("The Discord invite link is not set in the remote configuration.");
        else
            Desktop.Open(Discord);
    }

    /// Nothing is sent: the player finds the mail in her own program.
    public static void OpenMail(string to, string subject, string body = "") =>
        Desktop.Open($"mailto:{to}?subject={Escape(subject)}&body={Escape(body)}");

    /// `UrlEncode` makes a plus of a blank, and a mail program would show it.
    public static string Escape(string text) => WebUtility.UrlEncode(text).Replace("+", "%20");

    static string Setting(string key) => FirebaseManager.GetRemoteConfigStringValue(key);

    static string Page(string key, string ownPath) => WendlowManager.DataManager.PageAddress(key, ownPath);
}
