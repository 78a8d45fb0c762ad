namespace Wendlow;

/// A digging game: each tile costs one of `SpendCurrencyConfig`, and under four of them lies a souvenir. Nothing in play offers it.
public sealed class BreakTileViewController : ManagedViewController<BreakTileView>
{
    const string PageName = "BreakTileData";
    const int GridSize = 6, ItemSize = 2;

    BreakTileConfig _config = null!;
    Economy _economy = null!;
    ISaveData? _saveData;

    public ScriptableObjectItemConfig SpendCurrencyConfig { get; set; } = null!;

    public bool AllFound => _config.HiddenItems.All(item => item.Found);

    /// Goes on with the stored game, or hides the souvenir in a new one. `cityConfig` plays no part.
    public void Init(Economy economy, CityConfig cityConfig, SouvenirItemConfig souvenirItemConfig, ISaveData saveData)
    {
        _saveData = saveData;
        var stored = saveData.GetData<BreakTileConfig>(PageName);
        Init(economy, IsPlayable(stored) ? stored : NewGame(souvenirItemConfig));
        Save();
    }

    public void Init(Economy economy, BreakTileConfig config)
    {
        _economy = economy;
        _config = config;
    }

    public List<HiddenItem> CheckHiddenItemCompletion() => _config.HiddenItems.FindAll(item => !item.Found
        && Enumerable.Range(item.Y, item.Height).All(y => Enumerable.Range(item.X, item.Width).All(x => _config.TileBrokenState[y, x])));

    public void ClearData() => _saveData?.RemovePage(PageName);

    public override void InitView(BreakTileView view) => view.Init(_economy, SpendCurrencyConfig, _config.HiddenItems, _config.TileBrokenState);

    public override async Task InternalPush(FlowStack stack, BreakTileView view, CancellationToken token)
    {
        while (!IsClosing)
        {
            using var actions = new FlowActions(token);
            actions.Add<BreakTileItemView>(view.ItemViewPool.OnItemClickedAsync, Break);
            actions.Add(new FlowAction(view.BackButton.OnClickAsync, Close));
            await actions.OnInvokeAsync();
            foreach (var item in CheckHiddenItemCompletion())
                await Collect(item);
        }
        view.ResetHiddenItems();
    }

    static bool IsPlayable(BreakTileConfig? game) => game is { HiddenItems: [_, ..] items, TileBrokenState: { } tiles }
        && tiles.GetLength(0) >= GridSize && tiles.GetLength(1) >= GridSize
        && items.All(item => item is { X: >= 0, Y: >= 0, Width: > 0, Height: > 0 } && item.Item.GetItemFactory() != null
            && item.X + item.Width <= tiles.GetLength(1) && item.Y + item.Height <= tiles.GetLength(0));

    static BreakTileConfig NewGame(IItemFactory souvenir)
    {
        // The top row and the last column stay empty.
        int Anywhere() => Game.Chance.Int(GridSize - ItemSize);
        return new()
        {
            TileBrokenState = new bool[GridSize, GridSize],
            HiddenItems = [new() { X = Anywhere(), Y = Anywhere(), Width = ItemSize, Height = ItemSize, Item = souvenir.TypeName }],
        };
    }

    void Break(BreakTileItemView tile)
    {
        var (y, x) = Math.DivRem(tile.Index, _config.TileBrokenState.GetLength(1));
        var price = SpendCurrencyConfig.Create(1);
        if (_config.TileBrokenState[y, x] || !_economy.CanRemove(price))
            return;
        _economy.RemoveItem(price);
        _config.TileBrokenState[y, x] = true;
        View.SetTileBrokenState(tile.Index, true);
        Save();
    }

    /// The find is hers before it shines.
    async Task Collect(HiddenItem item)
    {
        using var deaf = Flow.HoldBackKey();
        Log.Info("Found " + item.Item);
        item.Found = true;
        Save();
        _economy.AddItem(_economy.GetFactory(item.Item)!.Create(1));
        await View.CollectHiddenItem(item.Item);
        Close();
    }

    void Save() => _saveData?.SetData(_config, PageName);
}
