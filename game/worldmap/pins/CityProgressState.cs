namespace Wendlow;

/// What a city on the map is to the player.
public enum CityProgressState
{
    Locked = 0,
    Current = 1,
    InProgress = 2,
    Completed = 3,
}
