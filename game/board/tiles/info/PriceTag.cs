/*
 * Builds a view of a price as a picture beside an amount, and fills it in a second step. Create
 * wires the label's colour to the affordable state, and ShowPrice then hands over the cost and the
 * balance to compare.
 */
namespace Wendlow;

/// What the player has of a price, as "120/500" beside its picture; red while she is short of it.
static class PriceTag
{
    public static CanAffordEconomyItemView Create(ItemVisualsHandle visuals)
    {
        var icon = new Image { Solid = false, Size = new(Sizes.Pill) };
        var amount = new Label { Style = Fonts.Heading };
        var affordable = new BoolStateChanger(new SetColorStateSwitcher(() => amount.Color ?? Hues.Ink, tone => amount.Color = tone, Hues.Alert, Hues.Ink));
        // Forced, so that the Alert tone is applied even though no state was set before.
        affordable.SetState(false, force: true);
        return new()
        {
            VisualsHandle = visuals,
            IconImage = icon,
            AmountText = amount,
            IsFullStateChanger = affordable,
            Children = [new Row(Gaps.S) { Justify = Align.Center, Children = [icon, amount] }],
        };
    }

    public static void ShowPrice(this CanAffordEconomyItemView view, IEconomyItem price, Economy economy)
    {
        view.SetCostItem(price);
        view.Init(economy, economy.GetFactory(price.TypeName)!);
    }
}
