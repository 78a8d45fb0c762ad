namespace Wendlow;

partial class WendlowUserDataManager
{
    /// The board of the city in which the player is; a new traveller begins in the first one.
    public static BoardSaveData BoardOf(City city)
    {
        if (Data.CurrentJourney.SaveDataForCity(city.Id) is { } known)
            return known;
        var board = new BoardSaveData { BoardId = city.Id };
        Change(it => it.CurrentJourney.CompletedBoards.Add(board));
        return board;
    }
}
