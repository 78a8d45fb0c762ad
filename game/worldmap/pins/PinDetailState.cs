namespace Wendlow;

/// How much a pin tells of its city.
public enum PinDetailState
{
    /// The name of the city only.
    Hidden = 0,

    /// The name and the country.
    Highlighted = 1,

    /// As `Highlighted`, but larger: the aeroplane has landed there.
    TravelLocation = 2,

    /// Nothing, to make room for a flight.
    Minimal = 3,
}
