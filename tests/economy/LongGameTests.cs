using Tallymar;

namespace Tests.Economies;

public sealed class LongGameTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();

    // The same balances, kept in the simplest way.
    int _cash, _tickets, _shields, _dice = 60;
    DateTime _growingSince;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task A_hundred_thousand_changes_lose_nothing_and_invent_nothing()
    {
        var chance = new Chance(7);
        for (var i = 0; i < 100_000; i++)
        {
            var amount = chance.Int(0, 40);
            switch (chance.Int(0, 12))
            {
                case 0 or 1 or 2:
                    _purse.Economy.AddItems([_purse.Cash.Create(amount), _purse.Shield.Create(1)]);
                    _cash = _cash + amount;
                    _shields = Math.Min(3, _shields + 1);
                    break;
                case 3:
                    _purse.Economy.RemoveItems([_purse.Cash.Create(amount), _purse.Shield.Create(1)]);
                    _cash = Math.Max(0, _cash - amount);
                    _shields = Math.Max(0, _shields - 1);
                    break;
                case 4 or 5 or 6:
                    _purse.Economy.RemoveItem(_purse.Dice.Create(amount / 4));
                    Throw(amount / 4);
                    break;
                case 7:
                    _purse.Economy.AddItem(_purse.Dice.Create(amount / 8));
                    _dice += amount / 8;
                    break;
                case 8 or 9:
                    var ticket = new ProductItem(1, "Offer", _purse.Ticket.Create(1), _purse.Cash.Create(100));
                    if (await _purse.Economy.Purchase(ticket, default))
                    {
                        _cash = _cash - 100;
                        _tickets = _tickets + 1;
                    }
                    else
                        Assert.True(_cash < 100);
                    break;
                case 10:
                    _purse.Now += TimeSpan.FromSeconds(amount * 7);
                    _purse.Economy.Refresh();
                    Grow();
                    break;
                case 11 when amount == 0:
                    _purse.Restart();
                    break;
            }
            Assert.Equal((_cash, _tickets, _shields, _dice), (_purse[_purse.Cash], _purse[_purse.Ticket], _purse[_purse.Shield], _purse[_purse.Dice]));
        }
        Assert.True(_tickets > 1000);
    }

    void Throw(int dice)
    {
        if (_dice >= 60)
            _growingSince = _purse.Now;
        _dice = Math.Max(0, _dice - dice);
    }

    void Grow()
    {
        while (_dice < 60 && _growingSince.AddMinutes(3) <= _purse.Now)
        {
            _growingSince = _growingSince.AddMinutes(3);
            _dice = Math.Min(60, _dice + 5);
        }
    }
}
