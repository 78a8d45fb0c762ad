namespace Vistrel;

public interface IEnableConfig
{
    /// Switched on. What else it takes, `IFeature.GetConditionsEvaluation` says; some schedules already count that in here.
    bool IsEnabled { get; }
}
