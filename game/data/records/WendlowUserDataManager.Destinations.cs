/*
 * Keeps the star destinations that the player has joined in her user data, at most one entry added
 * per EventID, since the setter looks for that id first.
 */
namespace Wendlow;

partial class WendlowUserDataManager
{
    /// The stored list itself.
    public static List<JoinedStarDestination> GetJoinedStarDestinationEvents() => Data.JoinedStarDestinations;

    public static JoinedStarDestination? GetJoinedStarDestinationEvent(long id) => Data.JoinedStarDestinations.Find(joined => joined.EventID == id);

    public static bool HasJoinedStarDestinationEvent(SpecialDestinationBackendData data) => GetJoinedStarDestinationEvent(data.Id) != null;

    /// Who comes back to a place goes on with the visit she has.
    public static void SetJoinedStarDestinationEvent(JoinedStarDestination destination)
    {
        if (GetJoinedStarDestinationEvent(destination.EventID) == null)
            Change(it => it.JoinedStarDestinations.Add(destination));
    }

    /// <summary>
    /// Entries are compared by reference, so an equal copy removes nothing; pass the object that
    /// the list holds.
    /// </summary>
    public static void RemoveJoinedStarDestinationEvents(JoinedStarDestination? destination) =>
        Change(it => it.JoinedStarDestinations.RemoveAll(joined => joined == destination));

    /// <summary>
    /// The lookup yields the stored object itself, which the removal by reference needs.
    /// </summary>
    public static void RemoveJoinedStarDestinationEvents(long id) => RemoveJoinedStarDestinationEvents(GetJoinedStarDestinationEvent(id));

    public static void ClearJoinedStarDestinations() => Change(it => it.JoinedStarDestinations.Clear());
}
