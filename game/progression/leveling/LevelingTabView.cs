namespace Wendlow;

/// A page with nothing but the way to the next level.
public sealed class LevelingTabView : View
{
    readonly TieredEconomyItemView _xpProgressBar;
    readonly IItemFactory _currencyItemConfig;

    public LevelingTabView(IItemFactory currencyItemConfig, ItemVisualsHandle visuals)
    {
        _currencyItemConfig = currencyItemConfig;
        _xpProgressBar = new TieredRewardEconomyItemView(visuals) { Anchor = Anchor.FillAcross, Margins = new(Gaps.L, 0), AnimateUpdate = true };
        Children = [new Table(), _xpProgressBar];
    }

    public void Init(Economy economy) => _xpProgressBar.Init(economy, _currencyItemConfig);
}
