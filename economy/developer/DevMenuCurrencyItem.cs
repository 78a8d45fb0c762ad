/*
 * Pairs an item type with the economy whose balance `DevMenuCurrencyItemView` shows and changes.
 */
namespace Tallymar;

public sealed class DevMenuCurrencyItem(IItemFactory itemFactory, Economy economy) : DevMenuItem
{
    public IItemFactory ItemFactory => itemFactory;
    public Economy Economy => economy;
}
