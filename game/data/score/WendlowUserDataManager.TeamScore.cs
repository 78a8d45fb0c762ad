namespace Wendlow;

partial class WendlowUserData
{
    /// Points that her team has not got yet, and all that she has sent to teams before.
    public int UnsentTeamScore { get; set; }
    public int SentTeamScore { get; set; }

    [JsonIgnore] internal bool SendsTeamScore { get; set; }
}

/// What she earns for her team. Points that the service has not taken go along with the next ones. Each call says how many she had sent before,
/// so that none count twice: neither after a lost answer, nor after a crash, when her document has forgotten the last of them.
partial class WendlowUserDataManager
{
    /// The service may have got them all the same, so they count as sent.
    public static void ForgetTeamScore() => Change(it => (it.UnsentTeamScore, it.SentTeamScore) = (0, it.SentTeamScore + it.UnsentTeamScore));

    static async Task EarnForTeam(int gain)
    {
        var (data, run) = (Data, Game.RunToken);
        data.UnsentTeamScore += gain;
        // Before the team's record has come, they would count for no week or month.
        if (data.SendsTeamScore || !WendlowManager.TeamsManager.InTeam)
            return;
        data.SendsTeamScore = true;
        try
        {
            while (data.UnsentTeamScore is > 0 and var points)
            {
                if (!await WendlowManager.TeamsManager.IncTeamScore(points, after: data.SentTeamScore))
                    return;
                run.ThrowIfCancellationRequested();
                data.UnsentTeamScore = Math.Max(0, data.UnsentTeamScore - points);
                data.SentTeamScore += points;
            }
        }
        finally
        {
            data.SendsTeamScore = false;
        }
    }
}
