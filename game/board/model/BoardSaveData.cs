namespace Wendlow;

/// What is remembered of a city's board. Part of the player's document, so the names are stored.
public sealed class BoardSaveData
{
    /// The number of checkpoints that she has reached on the way to the current landmark.
    [JsonProperty("landmarkCheckpoint")] public int LandmarkCheckpoint { get; set; }

    /// Which of the city's landmarks is the current one.
    public int LandmarkIndex { get; set; }

    /// She has been there before, so the guide does not tell of the current landmark again.
    [JsonProperty("landmarkVisited")] public bool LandmarkVisited { get; set; }

    /// She is on a landmark's run, and is taken there again if the game closes now.
    public bool OnLandmarkRun { get; set; }

    /// She has landed on a newspaper, and neither lost nor done the job that it finds her. It calls again if the game closes now.
    public bool JobOnTheLine { get; set; }

    /// That job, once it has been drawn.
    public string? CallingJob { get; set; }

    /// She is on her way to a tile, or has not answered its question. It does its part if the game closes now.
    [JsonProperty("QuestionWaits")] public bool TileWaits { get; set; }

    /// The city's id.
    public int BoardId { get; set; }

    public int PlayerTileIndex { get; set; }

    /// The arrival is still to be played.
    [JsonProperty("newCity")] public bool NewCity { get; set; }
}
