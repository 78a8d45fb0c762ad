/*
 * Shows a warning under a card pack's texts once the economy holds at least one of each unlocked
 * city card of the pack's rarity. The check runs on `Init` only, so cards gained later show after
 * the next one.
 */
namespace Wendlow;

/// The cell of a card pack, which warns when she has every card of its rarity.
public sealed class DuplicateOfferItemView : ProductRow
{
    readonly BoolStateChanger _hasAllStateChanger;
    readonly CollectibleCardLootDropItemConfig _lootDropItemConfig;

    public DuplicateOfferItemView(EconomyAssets items, CollectibleCardLootDropItemConfig lootDropItemConfig) : base(items, onPaper: true)
    {
        _lootDropItemConfig = lootDropItemConfig;
        var warning = Texts.Add(new Label { Text = Terms.Get("Offer/HasAllCards"), Style = Fonts.Small, Wrap = true, Active = false });
        _hasAllStateChanger = new(new SetEnabledStateSwitcher(warning, false, true) { Duration = 0 });
    }

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        base.Init(economy, factory, item);
        // Only the first pack among the children counts; a product without one gets no warning.
        var pack = ChildrenItems?.Select(child => economy.GetFactory(child.TypeName)).OfType<CardPackItemConfig>().FirstOrDefault();
        // The count is checked because `All` is true for an empty list, which would warn when no
        // card is unlocked.
        _hasAllStateChanger.SetState(pack != null && _lootDropItemConfig.GetAllUnlockedCityCardCollectibles(pack.Rarity) is { Count: > 0 } cards
            && cards.All(card => economy.AmountOf(card) > 0));
    }
}
