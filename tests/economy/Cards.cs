/*
 * Builds collectible cards and packs for the tests, filling every argument a test does not name
 * with a plain value; a retired ID or name marks the predecessor that is taken over.
 */
using Tallymar;

namespace Tests.Economies;

/// Cards and packs with nothing but what a test names.
static class Cards
{
    public static BackendCollectibleItemConfig Card(long id, Rarity rarity = Rarity.Common, float weight = 1, long retiredId = -1) =>
        new($"Card {id}", "Pack", null, weight, 1, rarity, "", id, 0, retiredId, [new()], null);

    public static BackendCollectiblePackItemConfig Pack(long id, BackendCollectibleItemConfig[]? cards = null, string retiredName = "") =>
        new(retiredName, id, 0, "Pack", null, SKColors.White, [], cards ?? [], [new()], null, null, 0);
}
