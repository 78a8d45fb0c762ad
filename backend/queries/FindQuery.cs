namespace Olvix;

/// Asks for documents of a collection. A value is compared as it is; texts may begin with "$gt ", "$lt ", "$id " or "$regex ".
[Api("find")]
public sealed class FindQuery
{
    public string? Type { get; set; }
    public Dictionary<string, object?>? Criterias { get; set; }

    /// One of these must hold too.
    public List<FindQueryOrCriterias>? OrCriterias { get; set; }

    /// The members that are wanted; all when there is no list.
    public List<string>? Projection { get; set; }

    /// 0 stands for all, of which our service gives a thousand at most.
    public int Limit { get; set; }

    public static FindQuery Build(
        string type, Dictionary<string, object?>? criterias, List<FindQueryOrCriterias>? orCriterias = null, List<string>? projection = null, int limit = 0) =>
        new() { Type = type, Criterias = criterias, OrCriterias = orCriterias, Projection = projection, Limit = limit };
}

/// Holds when the member has one of the values.
public sealed class FindQueryOrCriterias
{
    public string? Key { get; set; }
    public List<string>? Values { get; set; }
}
