namespace Wendlow;

/// Where the player has been and where she may go next. The members' names are stored.
public sealed class JourneyData
{
    /// Of these many destinations the player can choose.
    const int Offered = 5;

    /// Earlier offers are remembered, so that others come first.
    const int Remembered = 14;

    /// One for each city, in the order in which she came to them; the last one is the newest.
    public List<BoardSaveData> CompletedBoards { get; set; } = [];

    /// The last five are the offer.
    public List<int> NextCityIds { get; set; } = [];

    public BoardSaveData? SaveDataForCity(int cityId) => CompletedBoards.Find(board => board.BoardId == cityId);

    /// How many cities the player had reached before this one; −1 if she has not been there.
    public int UnlockOrder(int cityId) => CompletedBoards.FindIndex(board => board.BoardId == cityId);

    /// Draws from each part of the way that is left, so that near and far cities are on offer.
    public void DrawNextCityIds(IReadOnlyList<CityConfig> cities)
    {
        if (NextCityIds.Count > Remembered)
            NextCityIds.RemoveRange(0, Offered);
        var unvisited = cities.Select(city => city.CityId).Where(id => SaveDataForCity(id) == null).ToArray();
        var fresh = unvisited.Except(NextCityIds).ToArray();
        if (fresh.Length < Offered)
        {
            NextCityIds.Clear();
            fresh = unvisited;
        }
        NextCityIds.AddRange(fresh.Length < Offered ? fresh : fresh.Chunk((fresh.Length + Offered - 1) / Offered).Select(Game.Chance.Pick));
    }
}
