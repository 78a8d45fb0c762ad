/*
 * Chooses what a tile says and hands it to the info bubble. ShowInfo is the way in;
 * PlayTileEffects uses it for a tile whose kind is still locked. TextOf tries the lock first, then
 * the local who lives there, then the general text of the kind.
 */
namespace Wendlow;

/// What the tiles say about themselves.
partial class BoardViewController
{
    /// How high a piece stands, in widths of a tile.
    const float PieceHeight = Pawn.Height / BoardGameTileView.TileWidth;

    void ShowInfo(BoardGameTileView? tile)
    {
        if (tile == null)
            return;
        var under = tile.GetItem()!.PosIndex == Piece.PosIndex;
        _tileInfoHUDView.ShowInfo(tile, TextOf(tile), under ? PieceHeight : 0);
    }

    /// <summary>
    /// A local with no texts for the amount owned falls through to the text of the kind.
    /// </summary>
    string TextOf(BoardGameTileView tile) =>
        tile.CurrentState == TileState.Locked ? WhatOpens(tile.TileType)
        : LocalOf(tile) is { } local && local.Visuals.TextsAfter(Wallet.Economy.AmountOf(local)) is { Count: > 0 } texts
            ? $"{local.Name}: {Game.Chance.Pick(texts)}"
        : Terms.Get($"Tile/{tile.TileType}");

    string WhatOpens(BoardGameTileType kind) =>
        BoardGame.TileUnlockRequirements.Find(it => it.TileType == kind) is { } needed && LevelThatOpens(needed.UnlockRequirementItemConfig) is { } level
        ? Terms.Get("Tile/Locked", ("level", level.TierGoal.GetPrettyNumber()))
        : Terms.Get($"Tile/Locked/{kind}");

    /// <summary>
    /// The first tier that rewards an item of the same type name; with none, WhatOpens falls back
    /// to the locked text of the kind.
    /// </summary>
    TierItem? LevelThatOpens(IItemFactory unlock) =>
        Items.Experience.Tiers.FirstOrDefault(level => level.TierReward.Rewards.Any(reward => reward.ItemConfig.TypeName == unlock.TypeName));

    /// Whoever lives at this tile.
    HelpCityPersonItemConfig? LocalOf(BoardGameTileView tile) =>
        CurrentCityConfig.HelpCityPersonItemConfigs.Where((_, i) => BoardGame.TileOfLocalIndex(i) == tile.GetItem()).FirstOrDefault();
}
