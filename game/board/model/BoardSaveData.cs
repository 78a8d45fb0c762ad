namespace Wendlow;

/// What is remembered of a city's board. Part of the player's document, so the names are stored.
public sealed class BoardSaveData
{
    /// Reached on the way to the current landmark.
    [JsonProperty("landmarkCheckpoint")] public int LandmarkCheckpoint { get; set; }

    /// Which of the city's landmarks is the current one.
    public int LandmarkIndex { get; set; }

    [JsonProperty("landmarkVisited")] public bool LandmarkVisited { get; set; }

    /// She has left the city's tiles for a landmark, and has not come back yet.
    public bool OnLandmarkRun { get; set; }

    /// A newspaper has found her a job, and she has not begun it yet.
    public bool JobOnTheLine { get; set; }

    /// The city's id.
    public int BoardId { get; set; }

    public int PlayerTileIndex { get; set; }

    /// The arrival is still to be played.
    [JsonProperty("newCity")] public bool NewCity { get; set; }
}
