using System.Globalization;
using System.Text.RegularExpressions;

namespace Wendlow.Server;

/// A question about the documents of one collection. Names of fields are checked before they enter the SQL, values travel beside it.
sealed partial class Search(string collection)
{
    /// No answer is longer, whatever the question asks for.
    const int MostRows = 1000;

    readonly List<string> _conditions = [$"collection = '{collection}'"];
    readonly List<string> _order = [];

    readonly List<object> _values = [];

    /// Of the values, the last two are how many rows to pass over and how many to give at most.
    public IReadOnlyList<object> Values => [.. _values, Math.Max(Skip, 0), Limit is > 0 and < MostRows ? Limit : MostRows];
    public int Skip { get; init; }

    /// 0 stands for as many as an answer may hold.
    public int Limit { get; init; }

    /// Paths of the members that are read; none for whole documents. What is null is left out.
    public IReadOnlyList<string>? Members { get; init; }

    public TimeSpan? TimeLimit { get; init; }

    // A single path would give the bare value, so there is always one more.
    string Content => Members == null ? "json" : $"json_extract(json, {string.Concat(Members.Select(it => $"'$.{it}', "))}'$._id')";

    string Where => string.Join(" AND ", _conditions);

    public string CountSql => $"SELECT count(*) FROM documents WHERE {Where}";

    public string SizeSql => $"SELECT coalesce(sum(octet_length(json)), 0) FROM documents WHERE {Where}";

    // Where nobody asked for an order there is none: to keep one, SQLite would rather read everything than use an index.
    public string RowsSql => $"SELECT id, {Content} FROM documents WHERE {Where} "
        + (_order.Count == 0 ? "" : $"ORDER BY {string.Join(", ", _order)}, id ")
        + $"LIMIT ${_values.Count + 2} OFFSET ${_values.Count + 1}";

    public void Has(string field) => _conditions.Add($"{Column(field)} IS NOT NULL");

    public void Is(string field, string text) => _conditions.Add($"{Column(field)} = {Value(text)}");

    public void IsNot(string field, string text) => _conditions.Add($"{Column(field)} <> {Value(text)}");

    public void Exceeds(string field, long number) => _conditions.Add($"{Column(field)} > {Value(number)}");

    /// What a client asks for. Its text may begin with an operator, as in "$gt 12".
    public void Meets(string field, JsonElement value)
    {
        var column = Column(field);
        _conditions.Add(value.ValueKind switch
        {
            JsonValueKind.Null => $"{column} IS NULL",
            JsonValueKind.True => $"{column} = 1",
            JsonValueKind.False => $"{column} = 0",
            JsonValueKind.Number => $"{column} = {Value(value.TryGetInt64(out var whole) ? whole : value.GetDouble())}",
            JsonValueKind.String => Text(column, value.GetString()!),
            _ => throw new Refusal(Refused.Unreadable, "a criterion is a list or an object"),
        });
    }

    public void IsAnyOf(IEnumerable<(string Field, IEnumerable<string> Values)> choices) =>
        _conditions.Add($"({string.Join(" OR ", choices.Select(it => $"{Column(it.Field)} IN ({string.Join(", ", it.Values.Select(Value))})"))})");

    /// Only what is stored under the ids of a machine's players.
    public void BelongsTo(string machine) => _conditions.Add(
        $"id IN (SELECT {Schema.Field("Player")} FROM documents "
        + $"WHERE collection = 'installations' AND {Schema.Field("Machine")} = {Value(machine)})");

    public void SortBy(string field, bool descending) => _order.Add(Column(field) + (descending ? " DESC" : ""));

    string Text(string column, string text)
    {
        var space = text.StartsWith('$') ? text.IndexOf(' ') : -1;
        var rest = text[(space + 1)..];
        return (space < 0 ? "" : text[..space]) switch
        {
            "$gt" => $"{column} > {Number(rest)}",
            "$lt" => $"{column} < {Number(rest)}",
            "$id" => $"{column} = {Value(rest)}",
            "$regex" => $"matches({Value(Patterns.Checked(rest))}, {column})",
            _ when text is "true" or "false" => $"{column} IN ({Value(text)}, {(text == "true" ? 1 : 0)})",
            _ => $"{column} = {Value(text)}",
        };
    }

    // What is no number is compared with nothing, which no document matches.
    string Number(string text) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? Value(number) : "NULL";

    string Value(object value)
    {
        _values.Add(value);
        return "$" + _values.Count;
    }

    static string Column(string field) => field == "_id" ? "id"
        : FieldName.IsMatch(field) ? Schema.Field(field)
        : throw new Refusal(Refused.Unreadable, "a field has no proper name");

    [GeneratedRegex(@"\A[A-Za-z_][A-Za-z0-9_]*(\.[A-Za-z_][A-Za-z0-9_]*)*\z")]
    private static partial Regex FieldName { get; }
}
