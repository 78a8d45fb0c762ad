/*
 * Answers for the player's own stored entry where other events ask the standings: score and rounds
 * are read through `Entry`, and both ways of leaving just remove it, without raising
 * `OnEventJoinStatusChanged`.
 */
namespace LiveOps;

/// An event that the player has to herself. The service never hears of it.
public class SoloGameEvent : GameEvent
{
    public SoloGameEvent()
    {
        Type = EventType.Solo;
        GroupSize = 1;
    }

    public override async Task<int> GetLocalPlayerScore() => (await Entry())?.Score ?? 0;

    public async Task<int> GetLocalPlayerRound() => (await Entry())?.Rounds ?? 0;

    public override Task<int> GetLocalPlayerPlacement() => Task.FromResult(1);

    public override Task<bool> Leave() => Task.FromResult(EventsManager.RemoveEventUserData(this));

    public override void LeaveGroup() => EventsManager.RemoveEventUserData(this);

    /// <summary>
    /// Asking `IsJoined` first keeps `GetEventUserData` from logging an error when there is no
    /// entry; the callers turn null into 0.
    /// </summary>
    async Task<SoloEventUserData?> Entry() => IsJoined() ? await EventsManager.GetEventUserData(this) as SoloEventUserData : null;
}
