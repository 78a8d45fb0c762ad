namespace Wendlow;

/// The kinds of tiles. Records keep the names, so they must not change.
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
