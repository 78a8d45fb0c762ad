/*
 * Adds to the common banner what belongs to a travel pass: the title of the premium track, the
 * season number, a single total for the dice and a line about their stock.
 */
namespace Wendlow;

/// The banner of the travel pass, which promises dice: those in its tiers, and room for more.
public sealed class TravelPassBannerItemView : PassBannerItemView
{
    readonly Label _stockDiceText = new() { Style = Fonts.Body.In(SKColors.White, Hues.Ink) };

    public TravelPassBannerItemView(ItemVisualsHandle itemVisualsHandle, ItemVisualsHandle rewards) : base(itemVisualsHandle, rewards) =>
        Totals.Add(_stockDiceText);

    public override void Setup()
    {
        base.Setup();
        if (GetItem().FeatureContent is not TravelPassEventContent pass)
            return;
        if (pass.AnyPremiumUnlocked())
            Premium.Text = WendlowUserDataManager.GetPassTierType().Title;
        // The base Setup sets this chip only for grouped passes.
        PremiumStateChanger.SetState(pass.AnyPremiumUnlocked());
        // Replaces the season that the base Setup may have written, so it has to come after it.
        SetSeason(WendlowUserDataManager.PassId);
        _stockDiceText.Text = pass.StockDiceText;
        ShowTotals([pass.DiceItemConfig.Create(pass.PassTotalDiceContent)]);
    }
}
