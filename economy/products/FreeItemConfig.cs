/*
 * Makes a price that costs nothing: `FreeTransactor` collects it, and no item transactor is named
 * for it.
 */
namespace Tallymar;

public sealed class FreeItemConfig : ScriptableObjectItemConfig, IProductPriceItemFactory
{
    public override Type? ItemTransactorType => null;
    public Type ProductTransactorType => typeof(FreeTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
