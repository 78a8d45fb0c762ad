/*
 * Plays 100,000 random changes on an economy and on a plain count of what it should hold, and
 * compares both after each change. The switch makes every change twice, once through the purse and
 * once on the counters, where Watch, Trade, Throw and Grow hold the rules for films, sales and
 * dice. The class is also the film viewer, so one flag decides for both sides whether a film is
 * seen to its end. Time stands still except in the case that moves the purse's clock.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class LongGameTests : IDisposable, IRewardedAdViewer
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();
    readonly RewardedAdPlacement _film = new() { TypeName = "Film", Config = new() { DefaultViewsPerDay = 3 }, RechargeTimeInMinutes = 60 };
    readonly CappedByLevelItemConfig _ladder = new() { TypeName = "Ladder", CapPerLevel = [5, 10, 20, 40] };
    bool _watchesToTheEnd;

    // What the economy should hold, counted here in the simplest way.
    int _cash, _tickets, _shields, _dice = 60, _films = 3, _rungs;
    /// <summary>
    /// The first is when the running wait for dice began, the second when the first film of a full
    /// set was watched.
    /// </summary>
    DateTime _growingSince, _watchedSince;

    public LongGameTests()
    {
        // The shields held pick the cap: none gives 5, three give 40.
        _ladder.CapLevelReference = _purse.Shield;
        _purse.Films.Init(this);
        // Set before the restart below, which reads it. Sale takes its kind from Reward, so that
        // type has to be among those passed in.
        _purse.Overrides = """
            [{"ItemTypeName":"Sale","MoldTypeName":"Reward","Config":{"Price":{"ItemTypeName":"Ladder","Amount":15},
              "ReceivedItems":[{"ItemTypeName":"Shield","Amount":2},{"ItemTypeName":"Ticket","Amount":1}]}}]
            """;
        _purse.RestartWith(_film, _ladder, new ScaledProductBundleItemConfig
        {
            TypeName = "Reward",
            Price = new(1, _film),
            BundleLineItems = [new(7, _purse.Cash), new(1, _purse.Dice)],
        });
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task A_hundred_thousand_changes_lose_nothing_and_invent_nothing()
    {
        var chance = new Chance(7);
        for (var i = 0; i < 100_000; i++)
        {
            var amount = chance.Int(0, 40);
            switch (chance.Int(0, 15))
            {
                case 0 or 1 or 2:
                    _purse.Economy.AddItems([_purse.Cash.Create(amount), _purse.Shield.Create(1)]);
                    _cash += amount;
                    _shields = Math.Min(3, _shields + 1);
                    break;
                case 3:
                    // Asking for more than is held takes what there is, so the counters stop at 0.
                    _purse.Economy.RemoveItems([_purse.Cash.Create(amount), _purse.Shield.Create(1)]);
                    _cash = Math.Max(0, _cash - amount);
                    _shields = Math.Max(0, _shields - 1);
                    break;
                case 4 or 5 or 6:
                    _purse.Economy.RemoveItem(_purse.Dice.Create(amount / 4));
                    Throw(amount / 4);
                    break;
                case 7:
                    // Dice that are given may go past 60; only growth stops there.
                    _purse.Economy.AddItem(_purse.Dice.Create(amount / 8));
                    _dice += amount / 8;
                    break;
                case 8 or 9:
                    var ticket = new ProductItem(1, "Offer", _purse.Ticket.Create(1), _purse.Cash.Create(100));
                    if (await _purse.Economy.Purchase(ticket, default))
                    {
                        _cash -= 100;
                        _tickets++;
                    }
                    else
                        Assert.True(_cash < 100);
                    break;
                case 10:
                    _purse.Now += TimeSpan.FromSeconds(amount * 7);
                    _purse.Economy.Refresh();
                    Grow();
                    break;
                // Other amounts match no case and change nothing, which keeps restarts rare. A
                // restart must keep all balances, so no counter moves.
                case 11 when amount == 0:
                    _purse.Restart();
                    break;
                case 12:
                    // A lost shield does not shrink the ladder at once, but the next addition
                    // does: 40 rungs with no shield left become 5, even when the amount is 0.
                    _purse.Economy.AddItem(_ladder.Create(amount));
                    // The cap of the ladder doubles with each shield.
                    _rungs = Math.Min(5 << _shields, _rungs + amount);
                    break;
                case 13:
                    _watchesToTheEnd = amount % 3 > 0;
                    _purse.Economy.SetItemScale("Cash", amount);
                    // Watch runs before Buy, as arguments are evaluated in order. It changes only
                    // the counters, so both sides decide from the same state. With an amount of 4
                    // the reward is 28 Cash.
                    Assert.Equal(Watch(7 * amount), await Buy("Reward"));
                    break;
                case 14:
                    Assert.Equal(Trade(), await Buy("Sale"));
                    break;
            }
            Assert.Equal((_cash, _tickets, _shields, _dice), (_purse[_purse.Cash], _purse[_purse.Ticket], _purse[_purse.Shield], _purse[_purse.Dice]));
            Assert.Equal((_films, _rungs), (_purse[_film], _purse[_ladder]));
        }
        // Guards against a run in which purchases are nearly always refused and the comparison
        // proves little.
        Assert.True(_tickets > 1000);
    }

    bool IRewardedAdViewer.PlacementAvailable(string placement) => true;

    Task<bool> IRewardedAdViewer.ViewAd(string productName, string placement, CancellationToken token) => Task.FromResult(_watchesToTheEnd);

    Task<bool> Buy(string product) => _purse.Economy.Purchase(((IProductItemFactory)_purse.Economy.GetFactory(product)!).Create(), default);

    bool Watch(int cash)
    {
        if (_films == 0 || !_watchesToTheEnd)
            return false;
        // Compares the count from before the film, so only the first of a full set starts the
        // hour.
        if (_films-- == 3)
            _watchedSince = _purse.Now;
        _cash += cash;
        _dice++;
        return true;
    }

    bool Trade()
    {
        // 15 rungs fit only under a cap of 20 or more, which takes two shields at the time they
        // are added.
        if (_rungs < 15)
            return false;
        _rungs -= 15;
        _shields = Math.Min(3, _shields + 2);
        _tickets++;
        return true;
    }

    void Throw(int dice)
    {
        // Only a throw from a full stock starts the wait; later throws leave it running. Dice fall
        // below 60 only here, so the time is set before Grow needs it.
        if (_dice >= 60)
            _growingSince = _purse.Now;
        _dice = Math.Max(0, _dice - dice);
    }

    void Grow()
    {
        // All three films come back together, not one by one.
        if (_watchedSince.AddHours(1) <= _purse.Now)
            _films = 3;
        // Moves on in whole steps of three minutes and keeps the rest: after 7 minutes there are
        // 10 more dice, and one minute already counts towards the next 5.
        while (_dice < 60 && _growingSince.AddMinutes(3) <= _purse.Now)
        {
            _growingSince = _growingSince.AddMinutes(3);
            _dice = Math.Min(60, _dice + 5);
        }
    }
}
