/*
 * Buys catalogue products with films, scaled prices, waterfalls and offers, and checks what was
 * paid, given and shown. The constructor registers this class as the film viewer before it
 * restarts the purse with a film and a ticket that costs one. ViewAd notes each film in _shown and
 * answers with _watchesToTheEnd, so tests can tell a refused purchase from a film that was broken
 * off. Tests with types of their own restart the purse again and go on with its current economy.
 */
using Tallymar;

namespace Tests.Economies;

/// Products of the catalogue, and the ways of paying for them.
public sealed class ProductTests : IDisposable, IRewardedAdViewer, IEconomyFirebaseBridge
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();
    readonly RewardedAdPlacement _film = new() { TypeName = "Film", Config = new() { DefaultViewsPerDay = 2 } };
    readonly ProductBundleItemConfig _forFilm;
    readonly List<string> _shown = [];
    bool _watchesToTheEnd = true;

    public ProductTests()
    {
        _forFilm = new() { TypeName = "TicketForFilm", Price = new(1, _film), BundleLineItems = [new(1, _purse.Ticket)] };
        _purse.Films.Init(this);
        _purse.RestartWith(_film, _forFilm);
    }

    /// <summary>
    /// Asks the purse each time, so that no test goes on with an economy from before a restart.
    /// </summary>
    Economy Economy => _purse.Economy;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Only_a_film_that_was_watched_pays_and_counts_and_views_come_back_the_next_day()
    {
        _watchesToTheEnd = false;
        // A film broken off gives no ticket and uses up no view.
        Assert.False(Buy(_forFilm.Create()));
        Assert.Equal((2, 0), (_purse[_film], _purse[_purse.Ticket]));

        _watchesToTheEnd = true;
        Assert.Equal([true, true, false], [Buy(_forFilm.Create()), Buy(_forFilm.Create()), Buy(_forFilm.Create())]);
        // Three films for four attempts: the one broken off and the two that paid. The last
        // purchase was refused without showing any.
        Assert.Equal(Enumerable.Repeat("TicketForFilm at Film", 3), _shown);
        // The views used today must outlast a restart, or restarting would bring them back.
        _purse.Restart();
        Assert.Equal((0, 2), (_purse[_film], _purse[_purse.Ticket]));
        _purse.Now += TimeSpan.FromDays(1);
        Economy.Refresh();
        Assert.Equal(2, _purse[_film]);
    }

    // 0 a day means as many as she likes. Settings without a placement are passed over.
    [Theory]
    [InlineData("""{"PlacementName":"Other","DefaultViewsPerDay":0}""", 9)]
    [InlineData("""{"PlacementName":"","DefaultViewsPerDay":0}""", 2)]
    [InlineData("""{"PlacementName":"Other","DefaultViewsPerDay":3,"FetchFromFirebase":true,"FirebaseKey":"five"}""", 5)]
    [InlineData("""{"PlacementName":"Other","DefaultViewsPerDay":3,"FetchFromFirebase":true,"FirebaseKey":"missing"}""", 3)]
    public void The_service_says_how_many_films_a_day_can_be_watched(string config, int ofNine)
    {
        // Has to be in place before the restart, which reads the settings that ask for its keys.
        EconomyFirebase.Init(this);
        _purse.Overrides = $$"""[{"ItemTypeName":"Film","Config":{{config}}}]""";
        _purse.Restart();
        Economy.Refresh();
        // Counts how many of nine attempts succeed, so 9 stands for no limit. The key "five" gives
        // 5; the missing key gives -1, and the 3 of the settings holds.
        Assert.Equal(ofNine, Enumerable.Range(0, 9).Count(_ => Buy(_forFilm.Create())));
    }

    [Fact]
    public void A_scaled_product_gives_and_takes_what_it_shows()
    {
        var product = new ScaledProductBundleItemConfig { TypeName = "Coins", Price = new(25, _purse.Dice), BundleLineItems = [new(5, _purse.Cash)] };
        Economy.AddFactories([product]);
        Economy.SetItemScale("Cash", 1.5f);
        Economy.SetItemPriceScale("Dice", 0.5f);
        // Made after the scales are set. Halves are cut off: 25 times 0.5 gives a price of 12, and
        // 5 times 1.5 gives 7 Cash.
        var shown = (ProductItem)product.Create();
        Assert.Equal((12, 7), (shown.Price.Amount, shown.GetRemoteBundleLineItems().Single().Amount));
        Assert.True(Buy(shown));
        Assert.Equal((48, 7), (_purse[_purse.Dice], _purse[_purse.Cash]));
    }

    [Fact]
    public void A_waterfall_asks_for_the_first_price_that_can_be_paid()
    {
        var forCash = new ProductBundleItemConfig { TypeName = "ForCash", Price = new(100, _purse.Cash) };
        // Only products count as steps. The plain Cash entry is passed over, or the last purchase
        // would cost 1 and not 100.
        var waterfall = new WaterfallPriceItemConfig { TypeName = "Waterfall", Prices = [new(1, _purse.Cash), new(1, _forFilm), new(1, forCash)] };
        var shield = new ProductBundleItemConfig { TypeName = "BuyShield", Price = new(1, waterfall), BundleLineItems = [new(1, _purse.Shield)] };
        _purse.RestartWith(forCash, waterfall, shield);
        // The two films of the day pay for the first two shields. The third attempt finds neither
        // films nor cash.
        Assert.Equal([true, true, false], [Buy(shield.Create()), Buy(shield.Create()), Buy(shield.Create())]);
        // When no step can be paid, the last one is shown as the price.
        Assert.Equal("100 Cash", shield.CreatePrice().ToString());
        Economy.AddItem(_purse.Cash.Create(130));
        Assert.True(Buy(shield.Create()));
        Assert.Equal((2, 30, 3), (_shown.Count, _purse[_purse.Cash], _purse[_purse.Shield]));
    }

    [Fact]
    public void Cosmetics_are_sold_shown_in_all_their_places_and_sorted_with_the_owned_ones_first()
    {
        Cosmetic Make(string id, Rarity rarity) =>
            new() { Id = id, DisplayName = id, ItemRarity = rarity, Price = new(100, _purse.Cash), OfferPrice = new(1, _film) };
        var catalogue = new CosmeticItemConfigs
        {
            CosmeticItems = [Make("A", Rarity.Rare), Make("B", Rarity.Common), Make("C", Rarity.Common), Make("D", Rarity.Common)],
            DefaultVisualHandle = _purse.Shop,
            AdditionalVisualConfigs = [new(new() { Name = "Collect" }, null, null)],
        };
        // Makes A cost 8 Dice, which the player has from the start. The empty list leaves its
        // goods as they are.
        _purse.Overrides = """[{"ItemTypeName":"AProduct","Config":{"Price":{"ItemTypeName":"Dice","Amount":8},"ReceivedItems":[]}}]""";
        _purse.RestartWith(new Wardrobe(catalogue));
        CosmeticProductItemFactory Product(string id) => (CosmeticProductItemFactory)Economy.GetFactory(id + "Product")!;

        // A is paid in dice, B fails for want of 100 Cash, and C goes for a film because
        // CreateOffer uses the offer price.
        Assert.Equal([true, false, true], [Buy(Product("A").Create()), Buy(Product("B").Create()), Buy(Product("C").CreateOffer())]);
        Assert.Equal((52, 1), (_purse[_purse.Dice], _shown.Count));
        _purse.Restart();
        // C and A are owned and come first, the common one before the rare one. B and D follow in
        // the order of the catalogue.
        Assert.Equal("CABD", string.Concat(catalogue.GetCosmeticItemsSorted(Economy)));
        // There is no fifth, so it is the first.
        Assert.Equal("A", catalogue.GetCosmetic(4)!.Id);
        var look = (CosmeticVisualConfigProvider)_purse.Shop.GetVisualConfig(catalogue.GetCosmetic(1))!;
        Assert.Equal(("Shop", "SALE"), (look.ContextName, look.OfferDiscountText));
    }

    /// <summary>
    /// Each rate times the units is rounded to the nearest whole, halves upwards. At 0.5 units 1.5
    /// Cash become 2 and 0.5 Dice become 1; at 0.2 units 0.6 Cash become 1, while 0.2 Dice become 0
    /// and are left out.
    /// </summary>
    [Theory]
    [InlineData(1, "3 Cash, 1 Dice")]
    [InlineData(0.5f, "2 Cash, 1 Dice")]
    [InlineData(0.2f, "1 Cash")]
    public void A_dynamic_currency_offers_what_its_units_are_worth(float units, string rewards)
    {
        // The empty entry, the rate of 0 and the rate without an item offer nothing. Dice have no
        // rate given and count as 1.
        var choice = new DynamicCurrencyItemConfig { ExchangeRates = [new(_purse.Cash, 3), null, new(_purse.Ticket, 0), new(null), new(_purse.Dice)] };
        Assert.Equal(rewards, string.Join(", ", choice.GetRewardsForPrice(units)));
    }

    bool IRewardedAdViewer.PlacementAvailable(string placement) => true;

    Task<bool> IRewardedAdViewer.ViewAd(string productName, string placement, CancellationToken token)
    {
        // Noted before the answer, so films that are broken off are in the list too.
        _shown.Add($"{productName} at {placement}");
        return Task.FromResult(_watchesToTheEnd);
    }

    int IEconomyFirebaseBridge.GetInt(string key) => key == "five" ? 5 : -1;

    /// <summary>
    /// Blocks until the purchase is done. That works as long as it needs no step of the loop, and
    /// ViewAd returns finished tasks for this reason.
    /// </summary>
    bool Buy(IProductItem product) => Economy.Purchase(product, default).Result;

    /// A type that brings others along.
    sealed class Wardrobe(IItemConfigList members) : CurrencyItemConfig, IItemConfigList
    {
        /// <summary>
        /// Passes on the members of the catalogue, so that adding this one type to the purse brings
        /// in all cosmetics and their products.
        /// </summary>
        public IEnumerable<IItemFactory> GetItems() => members.GetItems();

        public IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => members.GetVisualConfigs();
    }
}
