namespace Wendlow.Server;

/// Keeps raids until the raided player has seen them.
sealed class RaidApi(Documents documents, Accounts accounts, TimeProvider clock)
{
    public const string Raids = "attacks";

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST attacks"] = new(Raid, Writes: true),
    };

    sealed record Raided(string AttackerId, string PlayerId, int Local, int City, double AttackRange);

    Reply Raid(Call call)
    {
        var raid = call.Read<Raided>();
        accounts.Own(call, raid.AttackerId);
        var target = documents.Get(Accounts.Players, raid.PlayerId) ?? throw new Refusal(Refused.NotFound, "no such player");
        var waiting = new Search(Raids);
        waiting.Is("PlayerId", raid.PlayerId);
        var id = Accounts.NewId();
        documents.Put(Raids, id, new()
        {
            ["AttackerId"] = raid.AttackerId,
            ["PlayerId"] = raid.PlayerId,
            ["Local"] = raid.Local,
            ["City"] = raid.City,
            // One buoy stops one raid, and those that wait have used theirs.
            ["Saved"] = ((int?)target["Lifebuoys"] ?? 0) > documents.Count(waiting),
            ["AttackRange"] = Math.Clamp(raid.AttackRange, 0, 1),
            ["created"] = clock.GetUtcNow().ToUnixTimeSeconds(),
        });
        return new(documents.Get(Raids, id));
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
