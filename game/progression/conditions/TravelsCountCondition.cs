namespace Wendlow;

/// The number of cities that the player has come to lies within the bounds that are in use, or on them.
public sealed class TravelsCountCondition : ICondition
{
    public bool UseMinTravels { get; init; }
    public int MinTravels { get; init; }
    public bool UseMaxTravels { get; init; }
    public int MaxTravels { get; init; }

    static long Travels => WendlowUserDataManager.CurrentJourney.CompletedBoards.Count;

    public bool Evaluate() => new OptionalBounds(UseMinTravels, MinTravels, UseMaxTravels, MaxTravels).Contains(Travels);
}
