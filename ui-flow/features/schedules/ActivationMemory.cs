namespace Vistrel;

/// Reads what the owner of a scheduler remembers of the features that begin on demand.
static class ActivationMemory
{
    /// A run that is ended early is stored as if it had begun earlier, perhaps before its period. That period's start is then kept under this key.
    public static string PeriodKey(string typeName) => typeName + "_Period";

    /// How often the feature has begun in the period with this start.
    public static int CountSince(this Func<string, (DateTime Time, int Count)> memory, string typeName, DateTime periodStart)
    {
        var last = memory(typeName);
        return last.Time >= periodStart || memory(PeriodKey(typeName)).Time == periodStart ? last.Count : 0;
    }
}
