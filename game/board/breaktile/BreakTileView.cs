namespace Wendlow;

/// The screen of the digging game: a patch of sand, with holes where she has dug.
public sealed class BreakTileView : DOTweenViewPopupAnimation
{
    const float Shining = 1;

    static readonly Vector2 TileSize = new(140);

    readonly Node2D _container, _defaultHiddenItemsContainer = new(), _moveHiddenItemsContainer = new() { Touchable = false };
    readonly ItemViewPool<HiddenTileItemView> _hiddenItemViewPool;
    readonly BlobTileLayer _blobTileLayer;
    readonly RefreshingEconomyItemView _spendCurrencyItemView;
    readonly Particles _sparkles = new(Bursts.Sparkles) { Anchor = Anchor.Center };
    int _columns;

    public BreakTileView(ItemVisualsHandle visuals)
    {
        var sand = new Image { Solid = false, Fit = Fit.Stretch, Anchor = Anchor.Center };
        var tiles = new Node2D();
        var balance = new Pill(Icons.Dice) { Width = 220 };
        var hint = new Label { Text = Terms.Get("BreakTile/Hint"), Style = Fonts.Body, Wrap = true, Grow = 1 };
        _blobTileLayer = new("BreakTileCover") { Image = sand, PixelsPerTile = 6, Color = Hues.Gold.Pale(0.35f) };
        _hiddenItemViewPool = new(_defaultHiddenItemsContainer, () => new() { VisualsHandle = visuals });
        ItemViewPool = new(tiles, () => new() { Anchor = Anchor.BottomLeft, Size = TileSize });
        _spendCurrencyItemView = new() { VisualsHandle = visuals, IconImage = balance.Icon, AmountText = balance.Amount, Children = [balance] };
        var earth = new Hollow { Tone = Hues.Board.Deep(0.9f), Margins = Gaps.XS };
        _container = new() { Children = [earth, _defaultHiddenItemsContainer, sand, _blobTileLayer, tiles, _moveHiddenItemsContainer, _sparkles] };
        Popup = new(Terms.Get("BreakTile/Title"))
        {
            Children = [new Row(Gaps.M) { Children = [hint, _spendCurrencyItemView] }, new Row { Justify = Align.Center, Children = [_container] }],
        };
    }

    public ClickableItemViewPool<BreakTileItemView> ItemViewPool { get; }
    public Button BackButton => Popup.Close;

    /// `tileBrokenState` goes by row, then by column, from the lower left.
    public void Init(Economy economy, IItemFactory spendCurrency, IReadOnlyList<HiddenItem> hiddenItems, bool[,] tileBrokenState)
    {
        var rows = tileBrokenState.GetLength(0);
        _columns = tileBrokenState.GetLength(1);
        _spendCurrencyItemView.Init(economy, spendCurrency);
        _container.Size = TileSize * new Vector2(_columns, rows);
        _blobTileLayer.Init(_columns, rows);
        _blobTileLayer.Image!.Size = TileSize * _blobTileLayer.Extent;
        _hiddenItemViewPool.SetForEach(hiddenItems, (item, view) =>
        {
            view.Init(economy.GetFactory(item.Item)!.Create(1));
            view.Init(item, TileSize);
        });
        foreach (var (index, tile) in ItemViewPool.GetItemViews(_columns * rows).Index())
        {
            var (y, x) = Math.DivRem(index, _columns);
            tile.Init(index, tileBrokenState[y, x]);
            tile.Offset = TileSize * new Vector2(x, y);
            _blobTileLayer.SetTileAlpha(x, y, tile.IsBroken ? 0 : 1);
        }
    }

    public void SetTileBrokenState(int index, bool broken)
    {
        ItemViewPool.GetItemViews()[index].SetBroken(broken);
        _blobTileLayer.SetTileAlpha(index % _columns, index / _columns, broken ? 0 : 1);
    }

    public Task CollectHiddenItem(string hiddenItemTypeName)
    {
        var found = _hiddenItemViewPool.GetItemViews().First(view => view.TypeName == hiddenItemTypeName);
        found.MoveTo(_moveHiddenItemsContainer);
        found.SetFound(true);
        found.Punch(0.4f, 0.6f, vibrato: 1, elasticity: 0);
        _sparkles.WorldPosition = found.WorldPosition;
        _sparkles.Play();
        new PlayAudioTriggerEffect("WheelStop").Trigger();
        return Game.Seconds(Shining, Game.RunToken);
    }

    public void ResetHiddenItems()
    {
        foreach (var view in _hiddenItemViewPool.GetItemViews())
            view.MoveTo(_defaultHiddenItemsContainer);
    }
}
