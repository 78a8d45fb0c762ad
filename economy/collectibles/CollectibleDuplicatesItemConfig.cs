namespace Tallymar;

/// What the player has twice, as a currency. Spending it takes spare copies away and leaves one of everything.
public sealed class CollectibleDuplicatesItemConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(CollectibleDuplicatesTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
