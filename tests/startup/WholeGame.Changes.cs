using Newtonsoft.Json.Linq;
using Wendlow;

namespace Tests.Startup;

/// Each start is compared with the journey before it. Whatever was not due fails the test, unless that says afterwards exactly what has changed.
partial class WholeGame
{
    private protected List<Change> Changes { get; } = [];

    /// For a change that was not due: somebody else had a hand in it, or the test has stored something odd.
    private protected void AssertChanged(string name, object? before, object? after)
    {
        var change = Changes.Find(it => it.Name == name);
        Assert.Equal($"{new Change(name, Json(before), Json(after))}", $"{change}");
        Changes.Remove(change!);

        static JToken? Json(object? value) => value == null ? null : JToken.FromObject(value);
    }

    /// Her team goes on without her, and so do its events. For a week she may not return. A team without anybody is gone.
    private protected void AssertOutOf(string team)
    {
        AssertChanged("TeamId", team, null);
        Assert.Null(WendlowUserDataManager.GetEventsUserData()?.TeamEventsUserData);
        using var documents = new Wendlow.Server.Documents(Database);
        if (new Wendlow.Server.Teams(documents).Get(team) is not { } others)
            return;
        Assert.False(others.Lists(OlvixApi.PlayerID));
        var cooldowns = WendlowUserDataManager.GetTeamCooldowns();
        Assert.Equal(7, Math.Round((cooldowns[team].ToUtcDateTime() - OlvixApi.AssumedBackendTime).TotalDays, 2));
        AssertChanged($"TeamCooldowns.{team}", null, cooldowns[team]);
    }
}
