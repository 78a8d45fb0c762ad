namespace Wendlow.Server;

/// Nobody is buried under raids, or raided in a place that her game does not have.
sealed class RaidLimits(GameContent content, Accounts accounts, Documents documents)
{
    const int MostWaiting = 20, MostOfOneMachine = 5;

    /// Raids of one guest that nobody has seen yet. The simulated players find out about theirs in one go, and everybody's next call waits for that.
    const int MostOfAGuest = 200;

    public void CheckPlace(int city, int local)
    {
        var locals = content.CityOf(city)?.Locals.Count ?? throw new Refusal(Refused.NotFound, "no such city");
        if (local < 0 || local >= locals) throw new Refusal(Refused.NotFound, "no such local");
    }

    /// A machine can have many players, so it is the machine that counts. Newcomers are left alone, as the games do.
    public void CheckRoom(Call call, string target)
    {
        if (documents.Get(Accounts.Players, target)?.Number("PlayerScore") < (int)content.Settings["min_opponent_event_xp"])
            throw new Refusal(Refused.NotAllowed, "the player has only begun");
        var search = new Search(RaidApi.Raids);
        search.Is("PlayerId", target);
        var raiders = documents.Find(search).ConvertAll(it => it.Text("AttackerId")!);
        if (raiders.Count >= MostWaiting) throw new Refusal(Refused.NotAllowed, $"{MostWaiting} raids wait for this player");
        var own = accounts.OwnAmong(call, raiders);
        var played = accounts.PlayedAmong(raiders);
        // Whoever moves her game to another journey leaves one behind that nobody plays. It counts against each machine.
        if (raiders.Count(it => own.Contains(it) || !played.Contains(it) && documents.Get(Person.Collection, it) == null) >= MostOfOneMachine)
            throw new Refusal(Refused.NotAllowed, $"{MostOfOneMachine} raids of this machine wait for this player");
        if (call.Machine == Settings.ThisMachine) return;
        var all = new Search(RaidApi.Raids);
        all.BelongsTo(call.Machine, "AttackerId");
        if (documents.Count(all) >= MostOfAGuest) throw new Refusal(Refused.NotAllowed, $"{MostOfAGuest} raids of this guest wait");
    }
}
