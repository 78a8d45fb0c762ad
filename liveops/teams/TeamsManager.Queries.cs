/*
 * Builds the searches for teams and sends them in one of two ways. `FindBy` matches a single field
 * through a find query; `Sorted` runs an aggregate query with several conditions, an order and a
 * skip, for suggestions and rankings. Both pass what comes back through `AllReceived`, and give
 * null when the request fails.
 */
using System.Text.RegularExpressions;
using static LiveOps.TeamRequests;

namespace LiveOps;

/// Looking for teams. Nothing here changes anything.
partial class TeamsManager<TTeamData, TUserData>
{
    const int MAX_RESULTS = 50;

    /// Fewer teams than this are no choice.
    const int EnoughAtHome = 10;

    const string Country = nameof(BaseTeamData.CreatorCountryCode);

    /// Open teams with room: those of her country, the fullest first, or else the week's best of the whole world. -1 stands for `MaxMembers`.
    public async Task<List<TTeamData>> GetTeams(int maxMembers = -1)
    {
        // Conditions are written as text where they are more than equality: with room for 30
        // members, `Members` has to match "$lt 30".
        var match = new Dictionary<string, object?>
        {
            [nameof(BaseTeamData.Public)] = "true",
            [nameof(BaseTeamData.Members)] = FormattableString.Invariant($"$lt {(maxMembers == -1 ? MaxMembers : maxMembers)}"),
            [nameof(BaseTeamData.WeeklyPeriod)] = OlvixApi.AssumedBackendTime.GetWeekPeriodInt(),
            [Country] = MyCountry,
        };
        var order = new Dictionary<string, int> { [nameof(BaseTeamData.WeeklyScore)] = -1 };
        // The service picks up to 50 by weekly score, and these are then reordered by size. With 9
        // teams, or null after a failure, the search goes on to the whole world, whose teams keep
        // the order of their scores.
        if (await Sorted(match, order, 0, MAX_RESULTS) is { Count: >= EnoughAtHome } near)
            return [.. near.OrderByDescending(it => it.Members)];
        match.Remove(Country);
        return await Sorted(match, order, 0, MAX_RESULTS) ?? [];
    }

    /// Those of her country, full and closed ones too. The page of suggested teams shows `GetTeams` instead.
    public Task<List<TTeamData>?> GetSuggestedTeams() => FindBy(Country, MyCountry, "Could not get suggested teams");

    /// <summary>
    /// The text is escaped, so "a.b" finds a literal dot and not any letter between a and b.
    /// </summary>
    public Task<List<TTeamData>?> FindTeamsByName(string nameSearch) =>
        FindBy(nameof(BaseTeamData.Name), "$regex " + Regex.Escape(nameSearch), "Could not find teams with name search " + nameSearch);

    public Task<List<TTeamData>?> FindTeamsByTeamTag(string teamTag) =>
        FindBy(nameof(BaseTeamData.TeamTag), teamTag, "Could not find teams with team tag " + teamTag);

    public async Task<List<TTeamData>?> PostFindTeams(FindQuery query) =>
        await Find<TTeamData>(query) is { Success: true } reply ? AllReceived(reply.Data?.Items) : null;

    /// The best first, and of two with the same score the one that had it first.
    public Task<List<TTeamData>?> GetRankedTeams(bool regional, TopListPeriodType period, int skip, int limit)
    {
        // For any other period both branches below are passed over, and the total `Score` ranks
        // teams whatever their last active week.
        var match = new Dictionary<string, object?>();
        if (regional)
            match[Country] = MyCountry;
        var score = nameof(BaseTeamData.Score);
        if (period == TopListPeriodType.Weekly)
        {
            // A record not yet rolled over still holds an earlier week's points in `WeeklyScore`;
            // matching the period keeps it out of this week's list.
            match[nameof(BaseTeamData.WeeklyPeriod)] = OlvixApi.AssumedBackendTime.GetWeekPeriodInt();
            score = nameof(BaseTeamData.WeeklyScore);
        }
        if (period == TopListPeriodType.Monthly)
        {
            match[nameof(BaseTeamData.MonthlyPeriod)] = OlvixApi.AssumedBackendTime.GetMonthPeriodInt();
            score = nameof(BaseTeamData.MonthlyScore);
        }
        return Sorted(match, new() { [score] = -1, [nameof(BaseTeamData.ScoreTimestamp)] = 1 }, skip, limit);
    }

    async Task<List<TTeamData>?> FindBy(string field, string value, string failure) =>
        await Find<TTeamData>(FindQuery.Build(Teams, new() { [field] = value }, projection: FindFields, limit: MAX_RESULTS)) is { Success: true } reply
            ? AllReceived(reply.Data?.Items)
            : Failed<List<TTeamData>>(failure);

    /// <summary>
    /// A failure gives null without a call to `Failed`; `GetTeams` turns it into an empty list,
    /// `GetRankedTeams` hands it on.
    /// </summary>
    async Task<List<TTeamData>?> Sorted(Dictionary<string, object?> match, Dictionary<string, int> order, int skip, int limit)
    {
        var query = AggregateQuery.Build(Teams, match, order, limit, projection: _getTeamFindFields?.Invoke());
        return await List<TTeamData>("aggregate", query, skip) is { Success: true } reply ? AllReceived(reply.Data) : null;
    }

    static List<TTeamData>? AllReceived(List<TTeamData>? teams) => teams?.ConvertAll(team => Received(team)!);
}
