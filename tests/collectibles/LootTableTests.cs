/*
 * Checks the loot tables without any animation: pack contents, the preference for missing items,
 * the odds and the scaling of amounts. The journey begins in the second city and fills the assets
 * whose tables are drawn from. Ownership in the wallet steers the card and souvenir draws, so the
 * order in which a test adds items and draws is part of what it checks.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Collectibles;

public sealed class LootTableTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Assets _assets = new();

    public LootTableTests() => Journey.Begin(GameContent.Shipped.Cities[1], assets: _assets);

    static Economy Economy => Wallet.Economy;
    static ICollectibleItemConfig[] Cards => [.. WendlowManager.Cities.Take(2).SelectMany(city => city.CityCollectibles.IncludedItems)];
    static SouvenirItemConfig[] Souvenirs => [.. WendlowManager.Cities.Take(2).SelectMany(city => city.SouvenirItemConfigs)];

    CollectibleAssets Loot => _assets.Collectibles;

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("CardPackItemConfig", 3, Rarity.Common)]
    [InlineData("RareCardPackItemConfig", 4, Rarity.Rare)]
    [InlineData("PremiumCardPackItemConfig", 5, Rarity.Epic)]
    public void A_pack_holds_different_cards_of_known_cities(string type, int most, Rarity first)
    {
        var table = ((CardPackItemConfig)type.GetItemFactory()!).LootTable;
        var packs = Enumerable.Range(0, 300).Select(_ => table.GetRandomDrop().Select(it => (ICollectibleItemConfig)it.ItemType).ToArray()).ToArray();
        // Distinct sizes in order must equal 1 to `most`: a size that never occurs fails as surely
        // as one that is too large.
        Assert.Equal(Enumerable.Range(1, most), packs.Select(pack => pack.Length).Distinct().Order());
        Assert.All(packs, pack => Assert.Equal(pack.Length, pack.Distinct().Count()));
        Assert.Empty(packs.SelectMany(pack => pack).Except(Cards));
        if (first > Rarity.Common)
            Assert.All(packs, pack => Assert.Equal(first, pack[0].Rarity));
    }

    [Fact]
    public void Whoever_is_missing_a_card_in_reach_finds_it_and_whoever_is_not_gets_a_second_copy()
    {
        var source = Loot.CollectibleCardLootDropItemConfig;
        ICollectibleItemConfig Draw(Rarity pack) => source.GetUnlockedCityCardCollectiblesNoDuplicates(pack, Rarity.Common, 1).Single();
        var missing = Cards.First(card => card.Rarity == Rarity.Epic);
        // The one missing card is epic. A rare pack reaches one step further and finds it on each
        // draw, while a common pack cannot and gives a common card the player already has.
        Economy.AddItems(Cards.Where(card => card != missing).Select(card => card.Create(1)));

        Assert.All(Enumerable.Range(0, 20), _ => Assert.Same(missing, Draw(Rarity.Rare)));
        Assert.Equal(Rarity.Common, Draw(Rarity.Common).Rarity);

        string[] commons = [.. source.GetAllUnlockedCityCardCollectibles(Rarity.Common).Select(card => card.TypeName)];
        Assert.Equal(6, commons.Length);
        // With the names of all six known commons excluded and the epic out of reach, nothing is
        // left, and the result is empty instead of a repeated card.
        Assert.Empty(source.GetUnlockedCityCardCollectiblesNoDuplicates(Rarity.Common, Rarity.Common, 1, commons));
    }

    [Fact]
    public void Over_many_draws_the_shares_match_the_tables()
    {
        const int Draws = 100_000;
        // Draws 100,000 times and compares shares. For a share near one half the standard
        // deviation is about 0.0016, so the tolerance of 0.007 is over four of them. A kind that
        // never turns up fails at the dictionary lookup.
        void Check(Func<string> draw, params (string Kind, double Share)[] expected)
        {
            var counts = Enumerable.Range(0, Draws).Select(_ => draw()).CountBy(kind => kind).ToDictionary();
            Assert.All(expected, it => Assert.InRange(counts[it.Kind] / (double)Draws, it.Share - 0.007, it.Share + 0.007));
        }

        var box = Loot.LootBoxes[2].TrailmoorLootTable;
        Check(() => box.GetRandomDrop().Single().ItemType.TypeName, ("Cash", 0.4), ("Dice", 0.35), ("RareCardPackItemConfig", 0.25));
        // These shares add up to 0.88; the wheel's other prizes are left unchecked.
        Check(() => Loot.FreeWheelLootTable.GetRandomLootItem()!.RewardItem.ItemType.TypeName, ("Cash", 0.54), ("Dice", 0.33), ("LootCrate", 0.01));
        var cards = Loot.CardPackItemConfig.LootTable.LootItems[0];
        // The rarity is rolled anew on each read of the property, so it has to be read inside the
        // lambda.
        Check(() => $"{cards.WeightedRandomRarity!.Rarity}", ("Common", 0.7), ("Rare", 0.24), ("Epic", 0.05), ("Mythic", 0.01));
        // Drawing only returns an item and does not make it the table's current one.
        Assert.Null(Loot.FreeWheelLootTable.CurrentLootItem);
    }

    /// <summary>
    /// In a box, cash is 3 × 1.5 = 4.5, paid as 4; in a crate it stays 3. Dice ignore their scale,
    /// card packs drop only from the box, and shields from neither.
    /// </summary>
    [Theory]
    [InlineData("Cash", 4, 3)]
    [InlineData("Dice", 3, 3)]
    [InlineData("CardPackItemConfig", 3, 0)]
    [InlineData("ShieldItemConfig", 0, 0)]
    public void Only_cash_grows_with_the_city_and_never_in_a_crate(string type, int inBox, int inCrate)
    {
        Economy.SetItemScale("Cash", 1.5f);
        Economy.SetItemScale("Dice", 7);
        var line = new BundleLineItem(3, type.GetItemFactory()!);
        // The second line has a tiny weight and an amount of 99, so drawing it would show clearly
        // in the sum.
        var box = new TrailmoorLootTable { LootItems = [new(line), new(line with { Amount = 99 }, 0.005f)] };
        var crate = new LootCrateLootTable { LootItems = [new(line)], CollectibleCrateLootDropItemConfig = new() };

        // `Sum` turns an empty drop into 0, which covers the items that are left out.
        Assert.Equal(inBox, box.GetRandomDrop().Sum(it => it.Item.Amount));
        Assert.Equal(inCrate, crate.GetRandomDrop().Sum(it => it.Item.Amount));
        Assert.Equal(3, box.LootItems[0].RewardItem.Amount);
        Assert.Empty(new TrailmoorLootTable().GetRandomDrop());
    }

    [Fact]
    public void A_missing_souvenir_comes_first_even_if_it_is_of_another_rarity()
    {
        var epic = Loot.PremiumLootCrates[2].LootCrateLootTable;
        // Twenty draws must all land on the same place, in either of the two cities.
        void Gives(int place) =>
            Assert.All(Enumerable.Range(0, 20), _ => Assert.Contains(epic.GetRandomDrop().Single().ItemType, Souvenirs.Where(it => it.Index == place)));

        Gives(2);
        // Places 1 and 4 are now the only gaps, and the epic crate fills the nearer one. Once
        // nothing is missing, it returns to its own place 2.
        Economy.AddItems(Souvenirs.Where(it => it.Index is not (1 or 4)).Select(it => it.Create(1)));
        Gives(1);
        Economy.AddItems(Souvenirs.Select(it => it.Create(1)));
        Gives(2);
    }
}
