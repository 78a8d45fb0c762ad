/*
 * Adds a row with the icon and amount of one currency to an offer. The constructor builds the row,
 * and Init binds it to the given economy before the base fills in the offer's items.
 */
namespace Wendlow;

/// An offer that also shows a balance of the player's, and follows it.
public class CurrencyDisplayShopView : OfferShopView
{
    readonly ScriptableObjectItemConfig _currencyToDisplay;
    readonly RefreshingEconomyItemView _currencyItemView;

    public CurrencyDisplayShopView(EconomyAssets items, ScriptableObjectItemConfig currencyToDisplay) : base(items.CellVisuals)
    {
        var icon = new Image { DieCut = true, Solid = false, Size = new(110) };
        var amount = new Label { Style = Fonts.Title };
        _currencyToDisplay = currencyToDisplay;
        _currencyItemView = new()
        {
            VisualsHandle = items.RowVisuals,
            IconImage = icon,
            AmountText = amount,
            Children = [new Row(Gaps.S) { Justify = Align.Center, Children = [icon, amount] }],
        };
        // The base constructor has already run, so index 0 puts the row ahead of whatever it
        // added.
        Body.Add(_currencyItemView, 0);
    }

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        _currencyItemView.Init(economy, _currencyToDisplay);
        base.Init(items, economy);
    }
}
