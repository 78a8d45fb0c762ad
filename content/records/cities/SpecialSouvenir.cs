namespace Wendlow.Content;

/// A souvenir that no city sells. Rewards name it by its item type.
public sealed class SpecialSouvenir(JsonEntry entry) : Souvenir(entry, NoCity)
{
    const int NoCity = 9999;

    public SouvenirKind Kind { get; } = entry.Choice("kind", SouvenirKind.Event, SouvenirKind.Destination, SouvenirKind.Milestone, SouvenirKind.Season);

    public string ItemTypeName => $"souvenirs_{Id}";
}

/// How a souvenir is come by, with the numbers that clients know.
public enum SouvenirKind
{
    City = 1,
    Event,
    Destination,
    Milestone,
    Season,
}
