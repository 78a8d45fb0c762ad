/*
 * Lets an item carry another one, or null for none.
 */
namespace Tallymar;

public interface ISubContainingItem
{
    IEconomyItem? SubItem { get; }
}
