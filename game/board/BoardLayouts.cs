namespace Wendlow;

/// The three stretches of tiles that serve every city.
public sealed record BoardLayouts(BoardLayout Main, BoardLayout Landmark, BoardLayout SpecialDestination)
{
    public static BoardLayouts Of(Content.Boards boards) => new(
        new(Kinds(boards.Main), BoardPlan.CityTiles),
        new(Kinds(boards.Landmark), BoardPlan.LandmarkTiles(boards.Landmark.Count)),
        new(Kinds(boards.Destination), BoardPlan.DestinationTiles(boards.Destination.Count)));

    static IReadOnlyList<BoardGameTileType> Kinds(IReadOnlyList<string> names) => [.. names.Select(Enum.Parse<BoardGameTileType>)];
}
