namespace Wendlow;

/// Holds while dice from her teammates wait, as far as the last `Refresh` has shown.
public sealed class WaitingTeamGifts : ICondition
{
    bool _any;

    /// How many there are; none without an answer.
    public static async Task<int?> Ask() => WendlowManager.TeamsManager is { InTeam: true } ? (await TeamCalls.GetGifts())?.Count : 0;

    public bool Evaluate() => _any;

    public async Task Refresh()
    {
        if (await Ask() is { } count)
            _any = count > 0;
    }

    public Task WaitForChange(CancellationToken token)
    {
        var before = _any;
        return Game.Until(() => _any != before, token);
    }
}
