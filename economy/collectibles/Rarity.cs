namespace Tallymar;

/// How seldom something is found.
public enum Rarity
{
    Common,
    Rare,
    Epic,
    Mythic,
    Legendary,
}
