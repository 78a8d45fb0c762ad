using System.Security.Cryptography;

namespace Wendlow.Server;

/// Knows whose players are whose. An installation belongs to the machine that made it, a player to every machine with an installation of hers.
sealed class Accounts(Documents documents, TimeProvider clock)
{
    public const string Players = "player";
    public const string Installations = "installations";

    /// By player: the installation that has started last with her.
    public const string Latest = "latest";

    const string Made = "made";

    /// Ids are 24 lower-case hex digits everywhere.
    public static string NewId() => RandomNumberGenerator.GetHexString(24, true);

    public static bool IsId(string text) => text.Length == 24 && text.All(char.IsAsciiHexDigitLower);

    /// Counts one more installation of a machine, and says how many it has made. Those that are gone count too, or a guest could begin anew without end.
    public int CountNew(string machine)
    {
        var made = 1 + ((int?)documents.Get(Made, machine)?["Installations"] ?? 0);
        documents.Put(Made, machine, new() { ["Installations"] = made });
        return made;
    }

    /// In bytes: the documents of a machine's players but one.
    public int SizeOf(string machine, string except)
    {
        var search = new Search(Players);
        search.BelongsTo(machine);
        search.IsNot("_id", except);
        return documents.Size(search);
    }

    public bool Owns(Call call, string player) => OwnAmong(call, [player]).Count > 0;

    public HashSet<string> OwnAmong(Call call, IEnumerable<string> players)
    {
        var search = new Search(Installations);
        search.Is("Machine", call.Machine);
        search.IsAnyOf([("Player", players)]);
        return [.. documents.Find(search).Select(it => (string)it["Player"]!)];
    }

    /// The player, if she is the caller's own. Only if the world does not know her, `missing` may bring her.
    public JsonObject Own(Call call, string? player, Func<JsonObject?>? missing = null) =>
        player == null || (documents.Get(Players, player) ?? missing?.Invoke()) is not { } document ? throw new Refusal(Refused.NotFound, "no such player")
        : Owns(call, player) ? document
        : throw new Refusal(Refused.NotAllowed, "the player belongs to somebody else");

    /// Only the game that has started last has the newest document. The others would bring back an old one.
    /// Guests with an older version do not say which game of their machine it is.
    public bool HasJourney(Call call, string? installation) => documents.Get(Latest, call.Key)?.Text("Installation") is not { } latest
        || (installation == null ? documents.Get(Installations, latest)?.Text("Machine") == call.Machine : installation == latest);

    public JsonObject? Installation(Call call) =>
        documents.Get(Installations, call.Key) is { } installation && (string?)installation["Machine"] == call.Machine ? installation : null;

    public void Install(string id, string machine, string player, string device)
    {
        documents.Put(Installations, id, new()
        {
            ["Machine"] = machine,
            ["Player"] = player,
            ["DeviceId"] = device,
            ["LastStart"] = clock.GetUtcNow().ToUnixTimeSeconds(),
        });
        documents.Put(Latest, player, new() { ["Installation"] = id });
    }
}
