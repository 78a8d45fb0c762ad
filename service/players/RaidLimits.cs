using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Nobody is buried under raids, or raided in a place that her game does not have.
sealed class RaidLimits(GameContent content, Documents documents, TimeProvider clock)
{
    /// By machine and raided player, and by machine alone: the raids that wait or are less than an hour old, and when they were made.
    /// A machine can have many players, and leave some of them behind, so it is the machine that counts.
    public const string Made = "raids_made";

    const int MostWaiting = 20, MostOfOneMachine = 5, MostInAnHour = 20;

    /// Raids of one guest that nobody has seen yet. The simulated players find out about theirs in one go, and everybody's next call waits for that.
    const int MostOfAGuest = 200;

    const string Anybody = "";

    long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    public void CheckPlace(int city, int local)
    {
        var locals = content.CityOf(city)?.Locals.Count ?? throw new Refusal(Refused.NotFound, "no such city");
        if (local < 0 || local >= locals)
            throw new Refusal(Refused.NotFound, "no such local");
    }

    /// Newcomers are left alone, as the games do.
    public void CheckRoom(Call call, string target)
    {
        if (documents.Get(Accounts.Players, target)?.Number("PlayerScore") < (int)content.Settings["min_opponent_event_xp"])
            throw new Refusal(Refused.NotAllowed, "the player has only begun");
        if (RaidApi.Waiting(documents, target) >= MostWaiting)
            throw new Refusal(Refused.NotAllowed, $"{MostWaiting} raids wait for this player");
        var made = MadeBy(call, target);
        if (made.Count >= MostInAnHour || made.Keys.Count(Waits) >= MostOfOneMachine)
            throw new Refusal(Refused.NotAllowed, $"{MostOfOneMachine} raids of this machine are enough for this player");
        if (call.Machine != Settings.ThisMachine && MadeBy(call, Anybody).Keys.Count(Waits) >= MostOfAGuest)
            throw new Refusal(Refused.NotAllowed, $"{MostOfAGuest} raids of this guest wait");
    }

    public void Note(Call call, string target, string raid)
    {
        foreach (var player in new[] { target, Anybody })
        {
            var made = MadeBy(call, player);
            made[raid] = Now;
            documents.Put(Made, Key(call, player), new() { ["PlayerId"] = player, ["Raids"] = JsonSerializer.SerializeToNode(made) });
        }
    }

    static string Key(Call call, string target) => $"{call.Machine}:{target}";

    Dictionary<string, long> MadeBy(Call call, string target) =>
        (documents.Get(Made, Key(call, target))?["Raids"].Deserialize<Dictionary<string, long>>() ?? [])
            .Where(it => Math.Abs(Now - it.Value) < Hour || Waits(it.Key)).ToDictionary();

    bool Waits(string raid) => documents.Get(RaidApi.Raids, raid) != null;
}
