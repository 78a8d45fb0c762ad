namespace Wendlow;

/// What the tiles say about themselves.
partial class BoardViewController
{
    void ShowInfo(BoardGameTileView? tile)
    {
        if (tile != null)
            _tileInfo.ShowInfo(tile, tile.CurrentState == TileState.Locked ? WhatOpens(tile.TileType) : Terms.Get($"Tile/{tile.TileType}"));
    }

    string WhatOpens(BoardGameTileType kind) => UnlockOf(kind) is { } unlock && LevelThatOpens(unlock) is { } level
        ? Terms.Get("Tile/Locked", ("level", level.TierGoal.GetPrettyNumber()))
        : Terms.Get($"Tile/Locked/{kind}");

    TierItem? LevelThatOpens(UpgradeItemConfig unlock) =>
        Items.Experience.Tiers.FirstOrDefault(level => level.TierReward.Rewards.Any(reward => reward.ItemConfig.TypeName == unlock.TypeName));
}
