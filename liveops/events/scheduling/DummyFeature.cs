namespace LiveOps;

/// A feature without a schedule: switched on it always runs, and switched off it stands in for one that does not run.
public sealed class DummyFeature(string typeName, bool isEnabled) : IFeature
{
    public string TypeName => typeName;
    public bool IsEnabled => isEnabled;

    public bool GetConditionsEvaluation() => true;
}
