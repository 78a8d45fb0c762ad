namespace Wendlow;

/// The one in which she is counts too.
public sealed class CitiesVisitedStats() : RecordStats("ProfileStats/CitiesVisited", user => CitiesEntered(user));
