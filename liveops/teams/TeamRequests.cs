namespace LiveOps;

/// The questions that many operations on teams share. A refusal gives none; without any answer they fail.
static class TeamRequests
{
    public const string Teams = "teams", Chat = "chat";

    /// `key` names the record that is meant.
    public static Task<OlvixApiHttpResponse<T>> Post<T>(string endpoint, object body, string? key = null) =>
        OlvixApi.SendRequest(OlvixApi.BuildCustomSaveRequest<T>(body, endpoint, key));

    public static Task<OlvixApiHttpResponse<FindResults<T>>> Find<T>(FindQuery query) => OlvixApi.SendRequest(OlvixApi.BuildFindRequest<T>(query));

    public static Task<OlvixApiHttpResponse<List<T>>> List<T>(string endpoint, AggregateQuery query, int skip = 0)
    {
        query.Skip = skip;
        return OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<List<T>>(query, endpoint));
    }

    /// Adds a player to a list of a record, and gives whether that has changed it.
    public static Task<bool?> Push(string collection, string? id, string list, string player, bool onlyIfAbsent = true) => Change("push", id, new PushQuery
    {
        PushType = collection,
        PushField = list,
        PushValues = [player],
        Nin = onlyIfAbsent,
        IncField = CounterOf(list),
        IncAmount = CounterOf(list) == null ? 0 : 1,
    });

    public static Task<bool?> Pull(string collection, string? id, string list, string player) => Change("pull", id, new PullQuery
    {
        PullType = collection,
        PullField = list,
        PullValues = [player],
        In = true,
        IncField = CounterOf(list),
        IncAmount = CounterOf(list) == null ? 0 : -1,
    });

    public static async Task<bool?> Delete(string collection, string? id) =>
        await Post<bool>("delete", new DeleteQuery { Type = collection, UserId = OlvixApi.PlayerID }, id) is { Success: true } reply ? reply.Data : null;

    static string? CounterOf(string list) => list == nameof(BaseTeamData.Players) ? nameof(BaseTeamData.Members) : null;

    static async Task<bool?> Change(string endpoint, string? id, object query) =>
        await Post<UpdateCountResults>(endpoint, query, id) is { Success: true } reply ? reply.Data?.UpdateCount > 0 : null;
}
