/*
 * Reads a city's card pack and refuses it unless the rarities are spread as fixed here.
 */
namespace Wendlow.Content;

/// The twelve cards of a city and what the full set is worth.
public sealed class CardPack
{
    /// <summary>
    /// The index is the rarity; the sum must stay 12, the count asked for below.
    /// </summary>
    static readonly int[] CardsByRarity = [3, 3, 3, 2, 1];

    internal CardPack(JsonEntry entry, int city)
    {
        // City 7 gets 7500; its cards start at 7501, so the ids never meet.
        Id = city * 1000 + 500;
        Name = entry.Text("name");
        Reward = entry.One("reward", it => new RewardLine(it));
        Cards = entry.Many("cards", it => new CityCard(it, city), 12, 12);
        for (var rarity = 0; rarity < CardsByRarity.Length; rarity++)
            if (Cards.Count(it => it.Rarity == rarity) != CardsByRarity[rarity])
                throw entry.Fault("cards", $"should have {CardsByRarity[rarity]} cards of rarity {rarity}");
    }

    public int Id { get; }
    public string Name { get; }
    public RewardLine Reward { get; }
    public IReadOnlyList<CityCard> Cards { get; }
}
