namespace Wendlow.Server;

/// Keeps raids until the raided player has seen them.
sealed class RaidApi(Documents documents, Accounts accounts, RaidLimits limits, TimeProvider clock)
{
    public const string Raids = "attacks";

    /// A real player has made this raid.
    public event Action<JsonObject>? Raided;

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST attacks"] = new(Raid, Writes: true, Check: Check),
    };

    public static int Waiting(Documents documents, string player)
    {
        var waiting = new Search(Raids);
        waiting.Is("PlayerId", player);
        return documents.Count(waiting);
    }

    public static JsonObject Store(Documents documents, Attack raid, long time)
    {
        var target = documents.Get(Accounts.Players, raid.PlayerId) ?? throw new Refusal(Refused.NotFound, "no such player");
        var id = Accounts.NewId();
        documents.Put(Raids, id, new()
        {
            ["AttackerId"] = raid.AttackerId,
            ["PlayerId"] = raid.PlayerId,
            ["Local"] = raid.Local,
            ["City"] = raid.City,
            // One buoy stops one raid, and those that wait have used theirs.
            ["Saved"] = target.Number("Lifebuoys") > Waiting(documents, raid.PlayerId),
            ["AttackRange"] = Math.Clamp(raid.AttackRange, 0, 1),
            ["created"] = time,
        });
        return documents.Get(Raids, id)!;
    }

    public sealed record Attack(string AttackerId, string PlayerId, int Local, int City, double AttackRange);

    void Check(Call call)
    {
        var raid = call.Read<Attack>();
        accounts.Own(call, raid.AttackerId);
        limits.CheckPlace(raid.City, raid.Local);
        limits.CheckRoom(call, raid.PlayerId ?? throw new Refusal(Refused.Unreadable, "the raided player is missing"));
    }

    Reply Raid(Call call)
    {
        var raid = call.Read<Attack>();
        // Another machine may have taken the last place since the check.
        limits.CheckRoom(call, raid.PlayerId);
        var stored = Store(documents, raid, clock.GetUtcNow().ToUnixTimeSeconds());
        limits.Note(call, raid.PlayerId, (string)stored["_id"]!);
        Raided?.Invoke(stored);
        return new(stored);
    }

    /// What is gone already counts as deleted, or a client would ask for ever.
    public bool Delete(Call call)
    {
        if (documents.Get(Raids, call.Key) is { } raid)
        {
            accounts.Own(call, (string)raid["PlayerId"]!);
            documents.Delete(Raids, call.Key);
        }
        return true;
    }
}
