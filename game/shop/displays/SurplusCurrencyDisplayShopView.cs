/*
 * Adds a chip with the surplus from HasCashForLocalsController to the end of an offer. ShowSurplus
 * runs after Init and after each RefreshPrices and makes a new item of the current amount, since
 * nothing else here updates the number.
 */
namespace Wendlow;

/// An offer that also says how much cash the locals do not need. Its prices are paid from that.
public sealed class SurplusCurrencyDisplayShopView : OfferShopView
{
    readonly ScriptableObjectItemConfig _currencyToDisplay;
    readonly HasCashForLocalsController _hasCashForLocalsController;
    readonly EconomyItemView _currencyItemView;

    public SurplusCurrencyDisplayShopView(EconomyAssets items) : base(items.CellVisuals)
    {
        var amount = new Label();
        _currencyToDisplay = items.Cash;
        _hasCashForLocalsController = items.SurplusCash;
        _currencyItemView = new() { AmountText = amount, AmountFormat = "Shop/SurplusCash", FormatIsTerm = true };
        _currencyItemView.Add(new Chip(amount) { Tone = Hues.Night });
        Body.Add(new Row { Justify = Align.Center, Children = [_currencyItemView] });
    }

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        base.Init(items, economy);
        ShowSurplus();
    }

    public override void RefreshPrices(Economy economy)
    {
        base.RefreshPrices(economy);
        ShowSurplus();
    }

    /// <summary>
    /// A negative surplus is shown as none: -150 becomes 0, while 400 stays 400.
    /// </summary>
    void ShowSurplus() => _currencyItemView.Init(_currencyToDisplay.Create(Math.Max(0, _hasCashForLocalsController.SurplusAmount)));
}
