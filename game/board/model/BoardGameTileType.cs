namespace Wendlow;

/// The kinds of tiles. Content, texts and statistics go by the names, so they must not change.
public enum BoardGameTileType
{
    Empty,
    Question,
    JobToken,
    Chance,
    Spinner,
    Landmark,
    Newspaper,
    Go,
    LandmarkQuestion,
    GainCamera,
    LandmarkStart,
    LandmarkCheckpoint,
    Shield,
    LandmarkEnd,
    Local,
    LandmarkFinalQuestion,
    StarDestinationQuestion,
    StarDestinationEmpty,
}
