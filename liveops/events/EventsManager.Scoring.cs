namespace LiveOps;

/// Her points on their way. Those that the service has not taken wait with the event's entry, and go along with the next ones.
partial class EventsManager
{
    /// Only sent along: our service goes by its own clock.
    static long Now => OlvixApi.AssumedBackendTime.ToUnixTimestamp();

    /// Negative amounts lower the score. False when the service refuses them; without its answer this fails. Either way they wait and go with the next.
    /// False, too, in an event that she has not joined: there they are dropped.
    public static async Task<bool> IncreaseScore(GameEvent e, int amount, int roundAmount)
    {
        if (Joined(e.Id) is not { } entry)
            return false;
        if (e is SoloGameEvent && entry is SoloEventUserData solo)
            solo.UpdateLocalScore(amount, roundAmount);
        else
            entry.AddPendingScore(amount, roundAmount);
        WriteBack();
        return entry is SoloEventUserData || await SendPoints(entry);
    }

    public static async Task<bool> SetScores(GameEvent e, int score, int round)
    {
        if (Joined(e.Id) is not { } entry)
            return false;
        if (e is not SoloGameEvent || entry is not SoloEventUserData solo)
            return await Tell("pvp-set-scores", new { entry.GroupId, PlayerId = OlvixApi.PlayerID, Score = score, Round = round, Updated = Now });
        solo.SetFixedScore(score, round);
        WriteBack();
        return true;
    }

    /// One call at a time for each event, since each says what has gone before.
    static async Task<bool> SendPoints(EventUserData entry)
    {
        var waited = false;
        for (; !entry.Sending.IsCompleted; waited = true)
            await entry.Sending.Settled();
        if (waited && !entry.HasPendingScore)
            return true;
        var sending = Send(entry);
        entry.Sending = sending;
        return await sending;
    }

    /// The service may know of more than has gone by this document: an answer was lost, or the game has crashed. By `After` it sees what is new.
    static async Task<bool> Send(EventUserData entry)
    {
        var run = Game.RunToken;
        while (entry.HasPendingScore)
        {
            var (score, rounds) = (entry.PendingScore, entry.PendingRound);
            var isTeam = entry is TeamEventUserData;
            var request = new JObject { ["GroupId"] = entry.GroupId, ["PlayerId"] = await Entrant(isTeam) };
            if (isTeam)
                request["ScorerId"] = OlvixApi.PlayerID;
            request["Score"] = score;
            request["Rounds"] = rounds;
            request["Updated"] = Now;
            request["After"] = new JObject { ["Since"] = entry.JoinedTimestamp, ["Score"] = entry.SentScore, ["Rounds"] = entry.SentRound };
            if (!await Tell("pvp-increase-dev", request))
                return false;
            run.ThrowIfCancellationRequested();
            entry.SetSent(score, rounds);
            WriteBack();
        }
        return true;
    }
}
