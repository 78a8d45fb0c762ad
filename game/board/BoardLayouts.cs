namespace Wendlow;

/// The three stretches of tiles that serve every city.
public sealed record BoardLayouts(BoardLayout Main, BoardLayout Landmark, BoardLayout SpecialDestination)
{
    public static BoardLayouts Of(Content.Boards boards) => new(
        new(Kinds(boards.Main), Cells(BoardPlan.CityTiles)),
        new(Kinds(boards.Landmark), []),
        new(Kinds(boards.Destination), Cells(BoardPlan.DestinationTiles(boards.Destination.Count))));

    /// Cells count from right to left. The way to the landmark is curved, and needs none.
    static IReadOnlyList<Vector2> Cells(IReadOnlyList<Vector2> places) => [.. places.Select(place => place with { X = -place.X })];

    static IReadOnlyList<BoardGameTileType> Kinds(IReadOnlyList<string> names) => [.. names.Select(Enum.Parse<BoardGameTileType>)];
}
