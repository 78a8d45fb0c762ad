namespace Wendlow.Server;

/// "push", "pull" and "delete" name a collection; what they mean there is for its keeper to say.
sealed class ChangeApi(RaidApi raids, TeamApi teams, MembershipApi members, ChatApi chat)
{
    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST push"] = new(Push, Writes: true),
        ["POST pull"] = new(Pull, Writes: true),
        ["POST delete"] = new(Delete, Writes: true),
    };

    sealed record Pushed(string? PushType, string? PushField, List<string?>? PushValues);

    sealed record Pulled(string? PullType, string? PullField, List<string?>? PullValues);

    sealed record Deletion(string? Type);

    static Reply Counted(bool changed) => new(new { UpdateCount = changed ? 1 : 0 });

    Reply Push(Call call) => Counted(call.Read<Pushed>() switch
    {
        (Teams.Collection, var list, [{ } player]) => members.Push(call, list, player),
        (Chat.Collection, var list, [{ } player]) => chat.Push(call, list, player),
        _ => false,
    });

    Reply Pull(Call call) => Counted(call.Read<Pulled>() switch
    {
        (Teams.Collection, var list, [{ } player]) => members.Pull(call, list, player),
        (Chat.Collection, var list, [{ } player]) => chat.Pull(call, list, player),
        _ => false,
    });

    Reply Delete(Call call) => new(call.Read<Deletion>().Type switch
    {
        RaidApi.Raids => raids.Delete(call),
        Teams.Collection => teams.Delete(call),
        Chat.Collection => chat.Delete(call),
        _ => throw new Refusal(Refused.NotAllowed, "nothing of this kind can be deleted"),
    });
}
