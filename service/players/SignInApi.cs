namespace Wendlow.Server;

/// Ties a player to a sign-in outside the game. Whoever knows the id of a sign-in has proven that it is theirs.
sealed class SignInApi(Documents documents, Accounts accounts)
{
    public static readonly IReadOnlyList<string> Ids = ["FacebookId", "AppleId", "DiscordId"];

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST connect-to-fb-device"] = new(call => KeepDevice(call, "FacebookId"), Writes: true),
        ["POST connect-to-fb-cloud"] = new(call => TakeCloud(call, "FacebookId"), Writes: true),
        ["POST connect-to-apple-device"] = new(call => KeepDevice(call, "AppleId"), Writes: true),
        ["POST connect-to-apple-cloud"] = new(call => TakeCloud(call, "AppleId"), Writes: true),
        ["POST connect-to-discord-device"] = new(call => KeepDevice(call, "DiscordId", "DiscordAccessToken", "DiscordRefreshToken"), Writes: true),
        ["POST connect-to-discord-cloud"] = new(call => TakeCloud(call, "DiscordId"), Writes: true),
    };

    public static bool IsTaken(Documents documents, string field, string id, string player) =>
        Holders(documents, field, id).Exists(it => (string?)it["_id"] != player);

    /// The progress on this device is kept, and every other player lets go of the id: the next sign-in must find this one.
    Reply KeepDevice(Call call, string field, params string[] tokens)
    {
        var id = Id(call, field);
        var key = call.Text("PlayerKey") ?? "";
        var player = accounts.Own(call, key);
        foreach (var other in Holders(documents, field, id))
        {
            var holder = (string)other["_id"]!;
            foreach (var name in tokens.Append(field))
                other.Remove(name);
            documents.Put(Accounts.Players, holder, other);
        }
        foreach (var name in tokens.Append(field))
            player[name] = call.Text(name);
        documents.Put(Accounts.Players, key, player);
        return new(new { PlayerKey = key });
    }

    /// The progress found under the id is taken. The installation moves with it, so that the next start gives the same player.
    Reply TakeCloud(Call call, string field)
    {
        var installation = accounts.Installation(call) ?? throw new Refusal(Refused.NotAllowed, "the installation belongs to somebody else");
        var holder = Holders(documents, field, Id(call, field)).FirstOrDefault() ?? throw new Refusal(Refused.NotFound, "nobody has signed in like this");
        var key = (string)holder["_id"]!;
        accounts.Install(call.Key, call.Machine, key, (string?)installation["DeviceId"] ?? "");
        return new(new { PlayerKey = key });
    }

    static string Id(Call call, string field) =>
        call.Text(field) is { Length: > 0 } id ? id : throw new Refusal(Refused.Unreadable, "the id is missing");

    static List<JsonObject> Holders(Documents documents, string field, string id)
    {
        var search = new Search(Accounts.Players);
        search.Is(field, id);
        return documents.Find(search);
    }
}
