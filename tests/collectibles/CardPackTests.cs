/*
 * Checks which cards a pack yields and how packs are opened on screen, against the shipped game
 * content. The constructor ties a simulated player to the game loop and begins a journey in the
 * second city, so two cities are known. Some tests draw straight from loot tables; the last one
 * starts the collecting animation and drives it with taps and loop steps. Both kinds read results
 * from the shared economy, so what a test adds there decides what its later draws give.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Collectibles;

public sealed class CardPackTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;

    public CardPackTests()
    {
        _player = new(_loop);
        Journey.Begin(GameContent.Shipped.Cities[1]);
    }

    static Economy Economy => EconomyManager.Instance.Economy;
    static IReadOnlyList<ICollectibleItemConfig> Paris => WendlowManager.Cities[0].CityCollectibles.IncludedItems;
    static IEnumerable<ICollectibleItemConfig> Known => [.. Paris, .. WendlowManager.Cities[1].CityCollectibles.IncludedItems];

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("CardPackItemConfig", 3, Rarity.Common)]
    [InlineData("RareCardPackItemConfig", 4, Rarity.Rare)]
    [InlineData("PremiumCardPackItemConfig", 5, Rarity.Epic)]
    public void A_pack_holds_different_cards_of_known_cities(string type, int most, Rarity first)
    {
        // The sizes seen must be exactly 1 to `most`, so 300 packs are drawn to make each size
        // turn up at least once.
        var table = ((CardPackItemConfig)type.GetItemFactory()!).LootTable;
        var packs = Enumerable.Range(0, 300).Select(_ => table.GetRandomDrop().Select(line => (BackendCollectibleItemConfig)line.ItemType).ToArray()).ToArray();
        Assert.Equal(Enumerable.Range(1, most), packs.Select(pack => pack.Length).Distinct().Order());
        Assert.All(packs, pack => Assert.Equal(pack.Length, pack.Distinct().Count()));
        Assert.All(packs.SelectMany(pack => pack), card => Assert.Contains(card, Known));
        // Only the better packs promise a rarity, and only for the first card; a common pack has
        // no such promise to check.
        if (first > Rarity.Common)
            Assert.All(packs, pack => Assert.Equal(first, pack[0].Rarity));
    }

    [Fact]
    public void Whoever_is_missing_something_finds_it_and_whoever_has_it_all_gets_more()
    {
        var source = (CollectibleCardLootDropItemConfig)"CollectibleCardLootDropItemConfig".GetItemFactory()!;
        ICollectibleItemConfig Draw(Rarity widest, Rarity rarity) => source.GetUnlockedCityCardCollectibleNoDuplicates(widest, rarity, [])!;
        var missing = Paris.First(card => card.Rarity == Rarity.Epic);
        // With one epic card missing, a widest rarity of Rare still reaches it, even when a common
        // card is asked for. A widest rarity of Common does not, and the draw returns null.
        foreach (var card in Known.Where(card => card != missing))
            Economy.AddItem(card.Create(1));
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Same(missing, Draw(Rarity.Rare, Rarity.Common)));
        Assert.Null(Draw(Rarity.Common, Rarity.Common));

        Economy.AddItem(missing.Create(1));
        Assert.Null(Draw(Rarity.Legendary, Rarity.Common));
        // The source finds nothing once the player has each known card, yet the pack still has to
        // hold something.
        Assert.NotEmpty(((CardPackItemConfig)"PremiumCardPackItemConfig".GetItemFactory()!).LootTable.GetRandomDrop());
    }

    [Fact]
    public void Loot_is_drawn_by_weight_and_cash_grows_with_the_city()
    {
        var cash = "Cash".GetItemFactory()!;
        var dice = "Dice".GetItemFactory()!;
        var shield = "ShieldItemConfig".GetItemFactory()!;
        // Cash becomes 3 × 1.5 = 4.5, paid as 4, while dice stay at 5 despite their scale of 7.
        Economy.SetItemScale("Cash", 1.5f);
        Economy.SetItemScale("Dice", 7);
        var table = new LootTable<LootItem>
        {
            LootItems = [new(new BundleLineItem(3, cash), 25), new(new BundleLineItem(5, dice), 75),
            new(new BundleLineItem(1, shield), 0.005f)]
        };
        var drops = Enumerable.Range(0, 2000).Select(_ => table.GetRandomDrop().Single()).CountBy(line => line).ToDictionary();
        Assert.Equal(2, drops.Count);
        // A quarter of 2000 draws is 500, and the range leaves about four standard deviations on
        // either side. Looking up a newly built key works because drops compare by value.
        Assert.InRange(drops[new(4, cash)], 420, 580);
        Assert.Equal(2000, drops[new(4, cash)] + drops[new(5, dice)]);
        // Scaling must not write back into the table, or the amounts would grow with each draw.
        Assert.Equal(3, table.LootItems[0].RewardItem.Amount);
        Assert.Empty(new LootTable<LootItem>().GetRandomDrop());
    }

    [Fact]
    public void All_packs_of_a_kind_are_opened_one_after_the_other()
    {
        int Cards() => Known.Sum(card => Economy.GetItem(card)!.Amount);
        var type = "RareCardPackItemConfig".GetItemFactory()!;
        Economy.AddItem(type.Create(2));
        using var quit = new CancellationTokenSource();
        var show = Show(type, quit.Token);
        _player.WaitFor("×2");
        _player.WaitFor("Click to open");
        // Leaving before the tap costs nothing: both packs stay closed. The cancelled show need
        // not succeed, so only its completion is awaited.
        quit.Cancel();
        _loop.StepUntil(() => show.IsCompleted);
        Assert.Equal((2, 0), (Economy.GetItem(type)!.Amount, Cards()));

        show = Show(type);
        _player.Tap("Click to open");
        // The tap itself spends the pack and credits the cards; the reveal that follows only shows
        // them.
        Assert.Equal(1, Economy.GetItem(type)!.Amount);
        var first = Cards();
        Assert.InRange(first, 1, 4);
        _player.WaitFor("New card");
        _player.Tap("Click to collect");
        // The second pack opens within the same show, although only one was passed to it.
        _player.Tap("Click to open");
        Assert.InRange(Cards(), first + 1, first + 4);
        _player.Tap("Click to collect");
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Equal(0, Economy.GetItem(type)!.Amount);

        // Somebody has opened it already.
        var before = Cards();
        show = Show(type);
        _loop.StepUntil(() => show.IsCompletedSuccessfully);
        Assert.Equal(before, Cards());
    }

    static Task Show(IItemFactory type, CancellationToken token = default) => EconomyManager.Instance.AnimateCollection(type.Create(1), null, default, token);
}
