/*
 * Checks that a purchase either takes the price and gives the goods or changes nothing, and that
 * rewards from the service turn into items. Most tests put cash into a fresh purse, build a
 * ProductItem by hand, buy it through Buy and compare balances. The one for spare cards calls the
 * product transactor directly, so that it can make the delivery fail.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class PurchaseTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Exactly enough, one too little, and a free price that needs no cash. CanPurchase must give
    /// the same answer as the purchase itself.
    /// </summary>
    [Theory]
    [InlineData(100, "Cash", true, 0)]
    [InlineData(99, "Cash", false, 99)]
    [InlineData(0, "Free", true, 0)]
    public void The_price_is_paid_and_the_goods_are_given_or_neither(int cash, string price, bool bought, int left)
    {
        _purse.Economy.AddItem(_purse.Cash.Create(cash));
        var product = new ProductItem(1, "Offer", _purse.Ticket.Create(2), new CurrencyItem(100, price));
        Assert.Equal(bought, _purse.Economy.CanPurchase(product));
        Assert.Equal(bought, Buy(product));
        Assert.Equal((left, bought ? 2 : 0), (_purse[_purse.Cash], _purse[_purse.Ticket]));
    }

    [Fact]
    public void Nobody_pays_for_what_cannot_be_delivered()
    {
        _purse.Economy.AddItem(_purse.Cash.Create(500));
        var price = _purse.Cash.Create(100);
        var strange = new CurrencyItem(1, "Strange");
        // Four ways to fail, each with enough cash: an unknown type, a price type as goods, a
        // bundle with one unknown part, and a token already cancelled. A single balance check
        // after them shows that none took anything, not even the good half of the bundle.
        Assert.False(Buy(new ProductItem(1, "Offer", strange, price)));
        Assert.False(Buy(new ProductItem(1, "Offer", _purse.Free.Create(1), price)));
        Assert.False(Buy(new ProductItem(1, "Offer", new BundleItem(1, "Offer", [_purse.Ticket.Create(1), strange]), price)));
        Assert.False(Buy(new ProductItem(1, "Offer", _purse.Ticket.Create(1), price), new(true)));
        Assert.Equal((500, 0), (_purse[_purse.Cash], _purse[_purse.Ticket]));

        Assert.True(Buy(new ProductItem(1, "Offer", new BundleItem(1, "Offer", [_purse.Ticket.Create(1), _purse.Shield.Create(1)]), price)));
        Assert.True(Buy(new ProductItem(1, "Offer", _purse.Kit.Create(1), price)));
        // Two purchases cost 200, but the kit holds cash as well as dice and brings 100 back: 500
        // - 200 + 100 = 400.
        Assert.Equal((400, 1, 1, 65), (_purse[_purse.Cash], _purse[_purse.Ticket], _purse[_purse.Shield], _purse[_purse.Dice]));
    }

    [Fact]
    public async Task Spare_cards_come_back_when_the_goods_cannot_be_given()
    {
        var card = Cards.Card(7);
        var spares = new CollectibleDuplicatesItemConfig { TypeName = "Spares" };
        // Set before the restart, which builds the economy with these transactors.
        _purse.MoreTransactors = () => [new CollectibleItemTransactor("collectables") { AllowDuplicates = true }, new CollectibleDuplicatesTransactor()];
        _purse.RestartWith(card, spares);
        var economy = _purse.Economy;
        // Spares have no count of their own; they are worked out from the cards, so the two
        // transactors must be joined before any balance is read.
        economy.GetTransactor<CollectibleDuplicatesTransactor>().Init(economy.GetTransactor<CollectibleItemTransactor>());
        economy.AddItems(Enumerable.Repeat(card.Create(1), 4));
        var product = new ProductItem(1, "Offer", _purse.Ticket.Create(1), spares.Create(2));

        // The price is two spares and the delivery throws. The exception must reach the caller,
        // and the cards must be back: 4 held, 3 of them spare.
        await Assert.ThrowsAsync<IOException>(() => economy.ProductTransactor(null)!.Purchase(product, _ => throw new IOException(), default));
        Assert.Equal((4, 3), (_purse[card], _purse[spares]));
    }

    [Fact]
    public void Rewards_of_the_service_become_items()
    {
        _purse.Economy.SetProgressItemScale("Cash", 1.5f);
        var reward = Json.Read<RemoteJsonItemBundle>(
            """
            {"Items":[{"ItemTypeName":"Cash","Amount":3},{"ItemTypeName":"Empty","Amount":5},
                      {"ItemTypeName":"Strange","Amount":1},{"ItemTypeName":"Dice","Amount":3}]}
            """);
        var log = new List<LogLine>();
        _loop.Logged += log.Add;
        var items = reward.GetEconomyItems(_purse.Economy);
        // 3 Cash times 1.5 is 4.5 and becomes 5; Dice have no scale and stay at 3. Empty is
        // dropped silently, while Strange leaves the only log line.
        Assert.Equal(["5 Cash", "3 Dice"], items.Select(item => item.ToString()!));
        Assert.Contains("Strange", log.Single().Text);
        Assert.Equal(["Cash", "Dice"], _purse.Kit.Create(9).GetRemoteJsonBundleLineItemList().Select(line => line.ItemTypeName));
    }

    bool Buy(IProductItem product, CancellationToken token = default) => _purse.Economy.Purchase(product, token).Result;
}
