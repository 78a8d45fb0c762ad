namespace Wendlow;

/// Where the player has been: the board of every city that he has entered. The members' names are stored.
public sealed class JourneyData
{
    /// In the order in which the cities were added.
    public List<BoardSaveData> CompletedBoards { get; set; } = [];

    /// The last five are offered as the next destination.
    public List<int> NextCityIds { get; set; } = [];

    public BoardSaveData? SaveDataForCity(int cityId) => CompletedBoards.Find(board => board.BoardId == cityId);
}
