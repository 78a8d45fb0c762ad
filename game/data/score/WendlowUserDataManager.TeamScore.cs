namespace Wendlow;

partial class WendlowUserData
{
    /// Points that her team has not got yet, and the number under which it may have got some of them already.
    public int UnsentTeamScore { get; set; }
    public string? TeamScoreClaim { get; set; }

    [JsonIgnore] internal bool SendsTeamScore { get; set; }
}

/// What she earns for her team. Points that the service has not taken go along with the next ones.
partial class WendlowUserDataManager
{
    public static void ForgetTeamScore() => Change(it => (it.UnsentTeamScore, it.TeamScoreClaim) = (0, null));

    static async Task EarnForTeam(int gain)
    {
        var (data, run) = (Data, Game.RunToken);
        data.UnsentTeamScore += gain;
        if (data.SendsTeamScore)
            return;
        data.SendsTeamScore = true;
        try
        {
            while (data.UnsentTeamScore is > 0 and var points)
            {
                data.TeamScoreClaim ??= Guid.NewGuid().ToString("N");
                if (!await WendlowManager.TeamsManager.IncTeamScore(points, claim: data.TeamScoreClaim))
                    return;
                run.ThrowIfCancellationRequested();
                data.UnsentTeamScore = Math.Max(0, data.UnsentTeamScore - points);
                data.TeamScoreClaim = null;
            }
        }
        finally
        {
            data.SendsTeamScore = false;
        }
    }
}
