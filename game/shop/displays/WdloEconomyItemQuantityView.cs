namespace Wendlow;

/// The game's reward: souvenirs and looks are named instead of counted, and time without films is written as time.
public sealed class WdloEconomyItemQuantityView : EconomyItemQuantityView
{
    const string AdFreeTypeName = "AdFreeSubscription";

    public IReadOnlyList<Paintable> RarityImages { get; init; } = [];

    /// From common to legendary.
    public IReadOnlyList<SKColor> RarityColors { get; init; } = [.. Enum.GetValues<Rarity>().Select(rarity => rarity.Tone())];

    public BoolStateChanger? IsExclusive { get; init; }

    public override string GetFormattedAmount(int amount)
    {
        (string Term, Rarity Rarity)? exclusive = EconomyManager.Current?.GetFactory(TypeName) switch
        {
            SouvenirItemConfig => ("Souvenir", Rarity.Legendary),
            Cosmetic cosmetic => ("Cosmetic", cosmetic.ItemRarity),
            _ => null,
        };
        IsExclusive?.SetState(exclusive != null);
        if (exclusive is not var (term, rarity))
            return TypeName == AdFreeTypeName ? AdFreeTime.Gain(amount) : base.GetFormattedAmount(amount);
        HiddenAmount = false;
        foreach (var image in RarityImages)
            image.Color = RarityColors[(int)rarity];
        return Terms.Get(term);
    }
}
