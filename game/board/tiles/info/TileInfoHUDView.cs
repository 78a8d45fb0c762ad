namespace Wendlow;

/// The bubbles that say for a moment what a tile is for. A kind of tile may have several, such as one for as long as it is locked.
public sealed class TileInfoHUDView : Node2D
{
    Camera? _boardCamera;

    public TileInfoHUDView(IEnumerable<BaseTileInfoItemView> bubbles)
    {
        Touchable = false;
        Children = [.. bubbles];
    }

    /// A bubble for every kind of tile but jobs, which bring their own, and one more for each kind that opens later.
    public static TileInfoHUDView For(BoardGame board, TieredCurrencyItemConfig experience) => new(
    [
        .. Enum.GetValues<BoardGameTileType>().Where(kind => kind is not (BoardGameTileType.JobToken or BoardGameTileType.Go))
            .Select(kind => new BaseTileInfoItemView(kind)),
        new GoTileInfoItemView(board.SpinWheelItem),
        .. board.TileUnlockRequirements.Select(it =>
            new LockedTileInfoItemView(it.TileType, "Tile/Locked", it.UnlockRequirementItemConfig, experience)),
        new LockedTileInfoItemView(BoardGameTileType.Newspaper, "Tile/Locked/Newspaper", null, experience),
    ]);

    public void Init(Camera boardCamera) => _boardCamera = boardCamera;

    public void ShowInfoForTile(BoardGameTileView? tileView, Economy economy)
    {
        if (tileView is not { Shown: true })
            return;
        // Two would lie over each other.
        Dismiss(except: tileView.TileType);
        foreach (var bubble in BubblesOf(tileView.TileType))
        {
            Prepare(bubble, economy);
            bubble.Init(tileView.GetItem()!);
            bubble.ShowInfoForTile(tileView);
        }
    }

    /// False when there was none to close.
    public bool Dismiss(BoardGameTileType? except = null)
    {
        var closed = false;
        foreach (var bubble in Children.OfType<BaseTileInfoItemView>().Where(bubble => bubble.TileType != except))
            closed |= bubble.Dismiss();
        return closed;
    }

    public T? GetTileInfoForType<T>(BoardGameTileType tileType, Economy economy) where T : BaseTileInfoItemView
    {
        if (BubblesOf(tileType).FirstOrDefault() is not { } bubble)
            return null;
        Prepare(bubble, economy);
        return bubble as T;
    }

    List<BaseTileInfoItemView> BubblesOf(BoardGameTileType kind) => [.. Children.OfType<BaseTileInfoItemView>().Where(bubble => bubble.TileType == kind)];

    void Prepare(BaseTileInfoItemView bubble, Economy economy)
    {
        bubble.SetBoardCamera(_boardCamera);
        bubble.Init(economy);
    }
}
