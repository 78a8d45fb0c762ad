namespace Wendlow.Server;

/// Tells a game what has befallen its journey, and leads one that has forgotten who plays back to her.
sealed class RecoveryApi(Documents documents, Accounts accounts)
{
    /// By machine, by installation and by player: when an account of theirs was last deleted on purpose.
    public const string Deletions = "deletions";

    /// By player: what she has not been told yet.
    const string Losses = "losses";

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["GET recovery"] = new(Report),
        ["GET player-data-missed"] = new(call => new(Misses(call))),
        ["POST recovery-read"] = new(MarkRead, Writes: true),
        ["POST recovery-resume"] = new(Resume, Writes: true),
    };

    /// Her journey goes on from a copy of that time, or from nothing.
    public static void NoteLoss(Documents documents, string player, DateTimeOffset? copied) =>
        Note(documents, player, new() { ["Copied"] = copied?.ToUnixTimeSeconds() });

    /// Her journey goes on with its damage, since no copy holds it.
    public static void NoteFlaw(Documents documents, string player) => Note(documents, player, new() { ["Flawed"] = true });

    /// Takes a loss back if nobody has started with her since: then the game that saves was open before it, and still has everything.
    public static void NoteSave(Documents documents, string player)
    {
        if (documents.Get(Accounts.Latest, player) == null)
            documents.Delete(Losses, player);
    }

    /// Who has asked to be forgotten is not offered the journeys of the time before.
    public static void NoteDeletion(Documents documents, string id, DateTimeOffset now) =>
        documents.Put(Deletions, id, new() { ["Time"] = now.ToUnixTimeSeconds() });

    /// By what the deletion of an installation is noted. A guest may choose its id, and must not strike another player by it.
    public static string NoteOf(string installation) => "installation " + installation;

    // Until the next start nobody counts as the last to have started: a game that stands open may still have everything.
    static void Note(Documents documents, string player, JsonObject loss)
    {
        documents.Put(Losses, player, loss);
        documents.Delete(Accounts.Latest, player);
    }

    Reply Report(Call call) => new((string?)accounts.Installation(call)?["Player"] is { } player
        ? new { Loss = documents.Get(Losses, player), Earlier = NameOf(player) == null ? LastJourney(call.Machine) : null }
        : null);

    /// True when a game that stands open has to send its document once more: the world went back to its copy, or another game has the journey.
    bool Misses(Call call) => (string?)accounts.Installation(call)?["Player"] is not { } player || documents.Get(Losses, player) != null
        || documents.Get(Accounts.Latest, player)?.Text("Installation") is { } latest && latest != call.Key;

    Reply MarkRead(Call call)
    {
        documents.Delete(Losses, (string)Installation(call)["Player"]!);
        return new(null);
    }

    Reply Resume(Call call)
    {
        var installation = Installation(call);
        var player = call.Text("PlayerKey") ?? "";
        accounts.Own(call, player);
        accounts.Install(call.Key, call.Machine, player, (string?)installation["DeviceId"] ?? "");
        return new(null);
    }

    object? LastJourney(string machine)
    {
        var deleted = (long?)documents.Get(Deletions, machine)?["Time"] ?? 0;
        var search = new Search(Accounts.Installations);
        search.Is("Machine", machine);
        search.SortBy("LastStart", descending: true);
        return (from installation in documents.Find(search)
                let player = (string)installation["Player"]!
                let started = (long)installation["LastStart"]!
                where started > deleted
                let name = NameOf(player)
                where name != null
                select new { PlayerKey = player, Username = name, LastStart = started }).FirstOrDefault();
    }

    /// A player has none until her first start is over.
    string? NameOf(string player) => documents.Get(Accounts.Players, player)?["Username"]?.ToString();

    JsonObject Installation(Call call) =>
        accounts.Installation(call) ?? throw new Refusal(Refused.NotAllowed, "the installation belongs to somebody else");
}
