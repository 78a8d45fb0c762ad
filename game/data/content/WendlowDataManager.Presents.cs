namespace Wendlow;

/// What the service gives out once: the rewards of a code, and word of friends who have followed an invitation.
public sealed partial class WendlowDataManager
{
    readonly Claims _claims = new();

    /// `Items` are null when no answer came, and empty when the code does not work. Otherwise `pay` gives them.
    public async Task<RemoteJsonItemBundle> ClaimCode(string code, Action<RemoteJsonItemBundle> pay)
    {
        var reply = await _claims.Ask("Code " + code.Trim().ToUpperInvariant(), claim =>
            AskSigned<List<RemoteJsonBundleLineItem>>("get_code.php", new { c = code, claim }), granted =>
        {
            if (granted.Data is [_, ..])
                pay(new(granted.Data));
        });
        return new(reply?.Data);
    }

    /// How many have come since the last answer, which `count` takes at once. Fails without an answer, and tells of them the next time.
    public async Task<int> GetNewInvitedPlayerCount(Action<int> count)
    {
        const string Endpoint = "get_invitations.php";
        var told = await _claims.Ask("Invitations", claim => AskSigned<int>(Endpoint, new { claim }), told => count(told.Data));
        return (told ?? throw Nothing(Endpoint)).Data;
    }

    /// Lets the player send an invitation to a friend. Its link tells who has invited. `WendlowUserDataManager.InviteFriends` also tells the service.
    public void InviteFriends() => ShareHandler.ShareText(Terms.Get("invite_friends_title"), Terms.Get("invite_friends_subject"),
        $"{Terms.Get("invite_friends_body")} {PageAddress("InvitationLinkBase", "/i/")}{OlvixApi.PlayerID}");

    /// Tells the service that the player invites friends: they can only follow an invitation that it knows of.
    public static Task TellOfInvitation() => AskSigned<string>("share-invitation", new { });

    public string PageAddress(string setting, string ownPath) =>
        FirebaseManager.GetRemoteConfigStringValue(setting) is { Length: > 0 } address ? address : PageAddress(ownPath);

    /// An address without a host is a page of the service itself.
    public string PageAddress(string address) => new Uri(new Uri(content.ApiHost), address).AbsoluteUri;

    /// Signs the request, since the answer is only for this player. Null without an answer.
    static async Task<OlvixApiHttpResponse<T>?> AskSigned<T>(string endpoint, object wish)
    {
        try
        {
            return await OlvixApi.SendRequest(OlvixApi.BuildCustomSaveRequest<T>(wish, endpoint, OlvixApi.PlayerID));
        }
        catch (ServiceException)
        {
            return null;
        }
    }
}
