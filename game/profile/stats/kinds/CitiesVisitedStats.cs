namespace Wendlow;

/// How many cities she has entered, and the one in which she is counts too.
public sealed class CitiesVisitedStats() : RecordStats("ProfileStats/CitiesVisited", user => CitiesEntered(user));
