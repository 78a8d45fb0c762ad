/*
 * Grades collectibles; a config that sets no rarity is Common, the zero value.
 */
namespace Tallymar;

public enum Rarity
{
    Common,
    Rare,
    Epic,
    Mythic,
    Legendary,
}
