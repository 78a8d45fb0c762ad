using System.Globalization;

namespace Olvix;

/// The two questions that every ranking asks.
public static class Rankings
{
    /// How many have more, so 0 is the top and equals share a rank. -1 when the service refuses.
    public static async Task<int> CountAbove(string collection, Dictionary<string, object?> filter, string field, long value)
    {
        var match = new Dictionary<string, object?>(filter) { [field] = "$gt " + value.ToString(CultureInfo.InvariantCulture) };
        var reply = await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<int>(CountQuery.Build(collection, match)));
        return reply.Success ? reply.Data : -1;
    }

    /// A page of players, each with her team if `fields` asks for "teams" or members of it. None when the service refuses.
    public static async Task<List<TRow>?> Players<TRow>(
        Dictionary<string, object?> filter, Dictionary<string, int> order, int skip, int limit, List<string> fields)
    {
        var team = new AggregateQueryLookup { From = "teams", LocalField = nameof(BaseUserData.TeamId), ForeignField = "_id", As = "teams" };
        var query = AggregateQuery.Build(DataKeys.Player, filter, order, limit, [team], fields);
        query.Skip = skip;
        return await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<List<TRow>>(query)) is { Success: true } reply ? reply.Data : null;
    }
}
