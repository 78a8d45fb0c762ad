namespace Wendlow;

/// The player's way to her next level, and some of her balances.
public sealed class PlayerTabView : AnimationView
{
    readonly IItemFactory _currencyItemConfig;
    readonly ItemConfigList _statsItemConfigList;
    readonly TieredEconomyItemView _xpProgressBar;
    readonly ItemViewPool<BaseEconomyItemView> _statsItemViewPool;

    public PlayerTabView(ItemVisualsHandle visuals, IItemFactory currencyItemConfig, ItemConfigList statsItemConfigList)
    {
        var bar = new Bar { Height = 44 };
        var points = new Label { Style = Fonts.Number, Align = Align.Center };
        var rows = new Column(Gaps.S);
        _currencyItemConfig = currencyItemConfig;
        _statsItemConfigList = statsItemConfigList;
        _statsItemViewPool = new(rows, () => NewRow(visuals));
        _xpProgressBar = new()
        {
            VisualsHandle = visuals,
            AmountText = points,
            SetProgress = new ImageFillSetProgress(share => bar.Value = share),
            Children = [new Column(Gaps.XS) { Children = [points, bar] }],
        };
        Children = [new Card(Gaps.M) { Anchor = Anchor.Center, Width = Sizes.Popup, Children = [_xpProgressBar, rows] }];
    }

    public void Init(Economy economy)
    {
        _xpProgressBar.Init(economy, _currencyItemConfig);
        _statsItemViewPool.SetForEach(_statsItemConfigList.GetItems(), (type, row) => row.Init(economy.GetItem(type) ?? type.Create(0)));
    }

    /// Nothing on this page scrolls, so it has no drag to hand on.
    public void SetParentScrollRect(ScrollView scrollRect) { }

    static EconomyItemView NewRow(ItemVisualsHandle visuals)
    {
        var icon = new Image { DieCut = true, Solid = false, Size = new(84) };
        var title = new Label { Style = Fonts.Label, Grow = 1 };
        var amount = new Label { Style = Fonts.Number };
        var row = new Hollow { Children = [new Row(Gaps.M) { Children = [icon, title, amount] }] };
        return new() { VisualsHandle = visuals, IconImage = icon, TitleText = title, AmountText = amount, Children = [row] };
    }
}
