namespace Vistrel;

/// A feature that follows the calendar.
public interface ITimedFeature : IFeature, IPeriodConfig;
