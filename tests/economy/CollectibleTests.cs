/*
 * Checks cards that are stored by number, the packs that count them, and the spares that stand for
 * copies beyond the first. Cards lie in one stored list in the order they were found; the amounts
 * of packs and spares are worked out from it. Begin restarts the purse with chosen types on the
 * same stored data, which lets a test remove or replace types between two sessions. Find adds
 * copies, one per call whatever the amount.
 */
using Newtonsoft.Json.Linq;
using Tallymar;

namespace Tests.Economies;

public sealed class CollectibleTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();
    readonly CollectibleDuplicatesItemConfig _spares = new() { TypeName = "Spares" };
    /// <summary>
    /// Two common cards with weights 1 and 3 allow the weighted draw to be checked, and the single
    /// epic card a rarity that runs out.
    /// </summary>
    readonly BackendCollectibleItemConfig[] _cards = [Cards.Card(7), Cards.Card(9, weight: 3), Cards.Card(11, Rarity.Epic)];
    readonly BackendCollectiblePackItemConfig _pack;

    public CollectibleTests()
    {
        _pack = Cards.Pack(1, _cards);
        Begin([.. _cards, _pack]);
    }

    Economy Economy => _purse.Economy;
    string Page => JObject.Parse(_purse.Stored)["collectables"]!.ToString(Newtonsoft.Json.Formatting.None);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Cards_are_kept_by_their_numbers_and_their_set_knows_how_full_it_is()
    {
        var heard = new List<int>();
        Economy.RegisterTypedItemUpdatedCallback(_pack, (pack, _) => heard.Add(pack.Amount));
        Find(0, 0, 1, 0);
        Assert.Equal([1, 2, 3, 4], heard);
        Assert.Equal([3, 1, 0], _cards.Select(Economy.AmountOf));
        // The pack's amount counts copies, four here, but its progress counts different cards: two
        // of three, given as 0.66.
        Assert.Equal((2, 0.66f), (_pack.GetTrackedItemAmount(Economy), _pack.CollectionProgress(Economy)));
        Economy.RemoveItem(_cards[0].Create(5));
        // Before the removal the page was [7,7,9,7]. Although 5 were asked for, one copy goes, and
        // not the last one.
        Assert.Equal("[7,9,7]", Page);

        Begin([.. _cards, _pack], allowDuplicates: false);
        Find(1);
        Assert.False(_pack.AllItemsCollected(Economy));
        // The page still holds 7 twice, but without duplicates allowed none counts as a spare, and
        // finding card 9 again adds nothing.
        Assert.Equal(0, _purse[_spares]);
        Find(2);
        Assert.True(_pack.AllItemsCollected(Economy));
        Assert.Equal("[7,9,7,11]", Page);

        Economy.RemoveFactories([_pack]);
        // A removed pack no longer reports, while the spares report at each change of a card, even
        // when their number stays the same.
        Assert.Equal(["collectible_9 -1 = 0", "Spares 0 = 0"], _purse.Hear(() => Economy.RemoveItem(_cards[1].Create(1))));
    }

    [Fact]
    public void Who_counts_spares_hears_of_every_card_that_comes_again()
    {
        var heard = new List<int>();
        Economy.RegisterTypedItemUpdatedCallback(_spares, (spares, _) => heard.Add(spares.Amount));
        Find(0, 0, 1, 0);
        // One message per card, including the first copies, which leave the number unchanged.
        Assert.Equal([0, 1, 1, 2], heard);
    }

    [Theory]
    [InlineData(1, "[7,9,7]", 2)]
    [InlineData(5, "[9,7]", 1)]
    public void Spending_spares_leaves_one_of_everything(int spent, string page, int left)
    {
        Find(0, 0, 1, 0);
        // Three copies of 7 and one of 9 make two spares, so 5 cannot be paid. RemoveItem still
        // takes the two there are, the earliest first.
        Assert.Equal((2, spent <= 2), (_purse[_spares], Economy.CanRemove(_spares.Create(spent))));
        Assert.Contains($"collectible_7 0 = {left}", _purse.Hear(() => Economy.RemoveItem(_spares.Create(spent))));
        Assert.Equal(page, Page);
    }

    [Fact]
    public void Copies_of_a_card_that_no_longer_exists_pay_for_nothing()
    {
        Find(0, 0, 0, 1, 1);
        Begin(_cards[1]);
        // Card 7 has two extra copies but no type any more, so only the second copy of 9 counts.
        Assert.Equal(1, _purse[_spares]);
        Economy.RemoveItem(_spares.Create(1));
        Assert.Equal(0, _purse[_spares]);
    }

    [Fact]
    public void Successors_take_over_retired_cards_and_a_reward_that_was_paid()
    {
        Find(0, 0, 1);
        // The reward is recorded although card 11 is still missing, so the claim can be tested
        // without a full pack.
        _pack.Claim(Economy);
        // The new number needs more than 32 bits, so this also shows that such numbers are kept
        // whole.
        var card = Cards.Card(1L << 40, retiredId: 7);
        var pack = Cards.Pack(2, [card], retiredName: "pack_1");
        Begin(card, pack);
        Assert.Equal(2, _purse[card]);
        Assert.Equal((true, false), (pack.IsClaimed(Economy), pack.IsClaimable(Economy)));
    }

    [Fact]
    public void A_pack_draws_by_weight_within_one_rarity()
    {
        // This card weighs three times as much as the other common one, so about 750 of 1000 are copies of it.
        Assert.InRange(_pack.GetRandomRarityDrops(Rarity.Common, 1000).Count(card => card == _cards[1]), 690, 810);
        Assert.All(_pack.GetRandomRarityDrops(Rarity.Common, 20, ["collectible_9"]), card => Assert.Same(_cards[0], card));

        Find(2);
        Assert.Equal((true, false), (_pack.HasAvailableLoot(Economy, Rarity.Common), _pack.HasAvailableLoot(Economy, Rarity.Epic)));
        var log = new List<LogLine>();
        _loop.Logged += log.Add;
        // With the only epic card excluded the draw returns nothing and logs a line instead of
        // throwing.
        Assert.Empty(_pack.GetRandomRarityDrops(Rarity.Epic, 2, ["collectible_11"]));
        Assert.Equal("Not enough items available for rarity Epic, requested 2 but only 0 available", log.Single().Text);
    }

    [Fact]
    public void Only_what_is_owned_can_have_been_seen()
    {
        // Marking a card that is not owned has no effect, so it is still new when it is found.
        _cards[0].SetCollectibleSeen(Economy);
        Find(0);
        Assert.False(_cards[0].IsCollectibleSeen(Economy));
        _cards[0].SetCollectibleSeen(Economy);
        Assert.True(_cards[0].IsCollectibleSeen(Economy));
    }

    [Fact]
    public void A_capped_member_counts_when_it_is_full()
    {
        var kit = new CollectionItemConfig
        {
            TypeName = "Backpack",
            SingleItemsToTrack = [_purse.Shield],
            ItemListToTrack = new ItemConfigList { ItemConfigs = [_purse.Cash, null, _purse.Ticket] },
        };
        Begin(kit);
        Economy.AddItemsParams(_purse.Shield.Create(2), _purse.Cash.Create(5));
        // One of three is full. Shares are rounded towards the middle.
        Assert.Equal((7, 0.34f), (_purse[kit], kit.CollectionProgress(Economy)));
        Economy.AddItem(_purse.Shield.Create(1));
        Assert.Equal((2, 3), (kit.GetTrackedItemAmount(Economy), kit.MaxAmount));
    }

    /// <summary>
    /// The number depends on the name alone. Cards are stored by their numbers, so another
    /// calculation would lose what players own.
    /// </summary>
    [Theory]
    [InlineData("abc", 1099313834)]
    [InlineData("xyz", -372661037)]
    [InlineData("", 371857150)]
    public void Numbers_that_follow_from_names_never_change(string name, long id) => Assert.Equal(id, new CollectibleItemConfig { TypeName = name }.Id);

    /// Whatever the amount, one copy comes of each.
    void Find(params int[] cards) => Array.ForEach(cards, card => Economy.AddItem(_cards[card].Create(3)));

    void Begin(params IItemFactory[] types) => Begin(types, allowDuplicates: true);

    /// Begins anew with what is stored, and with only these types.
    void Begin(IItemFactory[] types, bool allowDuplicates)
    {
        _purse.MoreTypes.Clear();
        _purse.MoreTransactors =
            () => [new CollectibleItemTransactor("collectables") { AllowDuplicates = allowDuplicates }, new CollectibleDuplicatesTransactor()];
        _purse.RestartWith([.. types, _spares]);
        // Both transactors are new after each restart, so the spares must be linked to the cards
        // again before they can count.
        Economy.GetTransactor<CollectibleDuplicatesTransactor>().Init(Economy.GetTransactor<CollectibleItemTransactor>());
    }
}
