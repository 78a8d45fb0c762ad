namespace Wendlow;

/// Where the city lies on the player's journey.
partial class CityConfig
{
    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    public bool IsCurrentCity => WendlowUserDataManager.GetCurrentCityConfig() == this;

    /// The farthest that the player has come.
    public bool IsProgressionCity => Journey.CompletedBoards is [.., var newest] && newest.BoardId == CityId;

    public bool IsUnlocked => Journey.SaveDataForCity(CityId) != null;

    /// She has been there, now or earlier. Where she is now says `IsCurrentCity`.
    public bool IsVisiting => PlaceOnJourney >= 0;

    /// How many cities came before it; the newest city counts itself too. −1 if she has not been there.
    public int CityOrderIndex => IsProgressionCity ? Journey.CompletedBoards.Count : PlaceOnJourney;

    /// 1 or more once its page of the passport is full.
    public float NormalizedProgress
    {
        get
        {
            var (done, total) = GetProgress(Wallet.Economy);
            return done / total;
        }
    }

    int PlaceOnJourney => Journey.CompletedBoards.FindIndex(board => board.BoardId == CityId);
}
