namespace Wendlow.Server;

/// Nobody is buried under raids, or raided in a place that her game does not have.
sealed class RaidLimits(GameContent content, Documents documents)
{
    const int MostWaiting = 20, MostByOneRaider = 5;

    public void CheckPlace(int city, int local)
    {
        var locals = content.CityOf(city)?.Locals.Count ?? throw new Refusal(Refused.NotFound, "no such city");
        if (local < 0 || local >= locals) throw new Refusal(Refused.NotFound, "no such local");
    }

    public void CheckRoom(string target, string raider)
    {
        var search = new Search(RaidApi.Raids);
        search.Is("PlayerId", target);
        var waiting = documents.Find(search);
        if (waiting.Count >= MostWaiting) throw new Refusal(Refused.NotAllowed, $"{MostWaiting} raids wait for this player");
        if (waiting.Count(it => it.Text("AttackerId") == raider) >= MostByOneRaider)
            throw new Refusal(Refused.NotAllowed, $"{MostByOneRaider} raids of this raider wait for this player");
    }
}
