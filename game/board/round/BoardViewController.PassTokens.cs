namespace Wendlow;

/// Tokens of the travel pass. Passing the start lays some beside the locals, and whoever stops there picks them up.
partial class BoardViewController
{
    const int Locals = 5, MostPerLocal = 5, TokensPerLap = 3;

    /// The travel pass, which is also the item type of its points.
    public TravelPassEventContent EventItemConfig { get; set; } = null!;

    List<int> Tokens => _journeyData.LocalsEventTokens!;
    List<int> QueuedTokens => _journeyData.AddedLocalsEventTokens!;

    public TileData? TileOfLocalIndex(int localIndex) => BoardGame.TileOfLocalIndex(localIndex);

    /// The number of locals' tiles before this one.
    public int IndexOfLocalTile(TileData tileData) =>
        _boardData.MainSection!.Tiles.TakeWhile(tile => tile != tileData).Count(tile => tile.Is(BoardGameTileType.Local));

    /// Returns the number of those that found no room.
    public int TryAddEventTokensToTile(int localIndex, int amount, Task? after = null)
    {
        var wanted = Tokens[localIndex] + amount;
        SetTokens(localIndex, Math.Min(wanted, MostPerLocal), after);
        return Math.Max(0, wanted - MostPerLocal);
    }

    /// Lays out what she has earned by helping the locals. Until the Travel Pass is unlocked it goes on waiting.
    public Task AddPendingEventTokens() => _economy.AmountOf(Items.TravelPassUnlock) < 1 ? Task.CompletedTask : LayQueuedTokens();

    async Task LayQueuedTokens()
    {
        if (!QueuedTokens.Exists(queued => queued > 0))
            return;
        BoardCamera.SmoothZoomTo(BoardCamera.DefaultOrthoSize, 1).Forget();
        BoardCamera.FocusOn(Vector3.Zero, 0.5f).Forget();
        await Game.Seconds(0.5f, Game.RunToken);
        for (var local = 0; local < QueuedTokens.Count; local++)
        {
            if (QueuedTokens[local] < 1 || TileOfLocalIndex(local) is not { } tile)
                continue;
            var overflow = TryAddEventTokensToTile(local, QueuedTokens[local]);
            QueuedTokens[local] = 0;
            await AddAndShowRewards([EventItemConfig.Create(overflow)], "Locals tile", Game.RunToken, null, useMultiplier: false, awaitAnimation: false);
        }
        ShowPiece();
    }

    /// For developers, with or without a pass.
    Task TryOutTokens()
    {
        for (var local = 0; local < QueuedTokens.Count; local++)
            QueuedTokens[local] += local + 1;
        return LayQueuedTokens();
    }

    /// What finds no room is hers at once.
    Task ScatterPassTokens(Task reached)
    {
        if (_economy.AmountOf(Items.TravelPassUnlock) < 1 || EventItemConfig.IsFull)
            return Task.CompletedTask;
        var withRoom = Enumerable.Range(0, Tokens.Count).Where(local => Tokens[local] < MostPerLocal).ToList();
        var left = TokensPerLap;
        for (; left > 0 && withRoom.Count > 0; left--)
        {
            var local = Game.Chance.Pick(withRoom);
            TryAddEventTokensToTile(local, 1, reached);
            withRoom.Remove(local);
        }
        return AddAndShowRewards([EventItemConfig.Create(left)], "GO tile", Game.RunToken, null, useMultiplier: false, awaitAnimation: false, reached);
    }

    async Task CollectPassTokens(TileData tile)
    {
        var pass = EventItemConfig;
        if (pass.IsFull)
        {
            Log.Info($"WONT COLLECT ANY TOKENS CAUSE PASS IS FULL! OWNED AMOUNT IS: {_economy.AmountOf(pass)}");
            return;
        }
        var local = IndexOfLocalTile(tile);
        var lying = Tokens.ElementAtOrDefault(local);
        if (lying == 0 || _economy.AmountOf(Items.TravelPassUnlock) < 1 || !pass.IsActive)
            return;
        SetTokens(local, 0);
        await AddAndShowRewards([pass.Create(lying)], "Locals tile", Game.RunToken, null, useMultiplier: false, awaitAnimation: false);
    }

    /// The stack on the tile follows when `after` has ended.
    void SetTokens(int localIndex, int amount, Task? after = null)
    {
        Tokens[localIndex] = amount;
        WendlowUserDataManager.SetDirty().Forget();
        Restack().Forget();

        async Task Restack()
        {
            await (after ?? Task.CompletedTask);
            BoardGame.TokensOfLocal(localIndex)?.AnimateToAmount(amount).Forget();
        }
    }

    static List<int> OneForEachLocal(List<int>? stored) => [.. (stored ?? []).Concat(new int[Locals]).Take(Locals)];
}
