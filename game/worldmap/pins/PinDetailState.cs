namespace Wendlow;

/// How much a pin tells of its city.
public enum PinDetailState
{
    /// Its name.
    Hidden = 0,

    /// Also the country.
    Highlighted = 1,

    /// The same, larger: the aeroplane has landed there.
    TravelLocation = 2,

    /// Nothing; it makes room for a flight.
    Minimal = 3,
}
