/*
 * Checks the rules of the economy itself: what listeners hear, that batches happen as a whole, how
 * balances are limited and how they are stored. The tests act on the economy of a Purse, whose
 * Hear collects one line per update while an action runs, in the form "type change = balance".
 * Lines logged by the loop go to _log, because some failures are reported there and not thrown.
 */
using Newtonsoft.Json.Linq;
using Tallymar;

namespace Tests.Economies;

public sealed class EconomyTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<LogLine> _log = [];
    readonly Purse _purse = new();

    public EconomyTests() => _loop.Logged += _log.Add;

    Economy Economy => _purse.Economy;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Listeners_hear_the_balance_and_its_change()
    {
        Assert.Equal(["Cash +100 = 100"], _purse.Hear(() => Economy.AddItem(_purse.Cash.Create(100))));
        // In a batch both Cash lines carry the final balance, 100 + 50 - 3 = 147, as listeners are
        // told after all the changes. The Shield line gives the 5 that were asked for, although
        // the cap leaves only 3.
        Assert.Equal(["Cash +50 = 147", "Shield +5 = 3", "Cash -3 = 147"],
            _purse.Hear(() => Economy.AddItems([_purse.Cash.Create(50), _purse.Shield.Create(5), _purse.Cash.Create(-3)])));
        Assert.Equal(["Cash -107 = 40"], _purse.Hear(() => Economy.UpdateItem(_purse.Cash.Create(40))));
        Assert.Equal(["Cash -40 = 0"], _purse.Hear(() => Economy.RemoveItem(Economy.GetItem(_purse.Cash)!)));
        Assert.Equal(["Ticket +2 = 2"], _purse.Hear(() => Economy.UpdateItem(_purse.Ticket.Create(2))));
        // Setting a balance to what it already is still tells the listeners, with a change of 0.
        Assert.Equal(["Ticket 0 = 2"], _purse.Hear(() => Economy.UpdateItem(Economy.GetItem(_purse.Ticket)!)));
        // A bundle is opened on arrival, so its contents are heard first and its own balance stays
        // 0. The dice go above their refill limit of 60.
        Assert.Equal(["Cash +100 = 100", "Dice +5 = 65", "Kit +1 = 0"], _purse.Hear(() => Economy.AddItem(_purse.Kit.Create(1))));
    }

    [Fact]
    public void Of_several_changes_all_happen_or_none()
    {
        Economy.AddItem(_purse.Cash.Create(50));
        var strange = new CurrencyItem(1, "Strange");
        // The unknown item stands last in each batch, once directly and once inside a bundle, so a
        // loop that applied items before checking them would leave 10 Cash or a Ticket behind.
        IEconomyItem[][] batches = [[_purse.Cash.Create(10), strange], [_purse.Cash.Create(10), new BundleItem(1, "Kit", [_purse.Ticket.Create(1), strange])]];
        foreach (var batch in batches)
        {
            Assert.Throws<KeyNotFoundException>(() => Economy.AddItems(batch));
            Assert.Throws<KeyNotFoundException>(() => Economy.RemoveItems(batch));
            Assert.Throws<KeyNotFoundException>(() => Economy.UpdateItems(batch));
        }
        Assert.Equal((50, 0), (_purse[_purse.Cash], _purse[_purse.Ticket]));

        // A single unknown item does not throw, unlike a batch; it is only logged.
        Economy.AddItem(strange);
        Assert.Contains("Strange", _log.Single().Text);
    }

    [Fact]
    public void An_item_that_was_handed_in_stays_the_callers_own()
    {
        var reward = _purse.Cash.Create(50);
        Economy.AddItem(reward);
        // If the economy kept the object it was given, this would change the balance. The same is
        // tried after UpdateItem, where setting 0 must leave the 1000 untouched.
        reward.Amount = 1000;
        Economy.AddItem(_purse.Cash.Create(1));
        Economy.UpdateItem(reward);
        reward.Amount = 0;
        Assert.Equal(1000, _purse[_purse.Cash]);
    }

    [Fact]
    public void A_held_back_counter_hears_the_sum_when_it_is_let_go()
    {
        var shown = new List<int>();
        // A listener that throws must not keep the next one from hearing. Its exception ends up as
        // the single log line checked at the end.
        Economy.RegisterTypedItemUpdatedCallback(_purse.Cash, (_, _) => throw new InvalidOperationException("a broken view"));
        Economy.RegisterTypedItemUpdatedCallback(_purse.Cash, (item, _) => shown.Add(item.Amount));
        Economy.PauseItemUpdatedCallbacks(_purse.Cash);
        // The pause holds back only the callbacks registered for this type; Hear still gets both
        // updates.
        Assert.Equal(2, _purse.Hear(() =>
        {
            Economy.AddItem(_purse.Cash.Create(10));
            Economy.AddItem(_purse.Cash.Create(20));
        }).Count);
        Assert.Empty(shown);
        Economy.ResumeItemUpdatedCallbacks(_purse.Cash, withUpdate: true);
        // The second resume has nothing left to deliver, so the sum of 30 must be heard only once.
        Economy.ResumeItemUpdatedCallbacks(_purse.Cash, withUpdate: true);
        Assert.Equal([30], shown);
        Assert.Single(_log);
    }

    [Fact]
    public void Balances_stay_within_their_limits()
    {
        void Add(IItemFactory type, int amount) => Economy.AddItem(type.Create(amount));
        Add(_purse.Cash, 3);
        Add(_purse.Cash, -5);
        Assert.Equal(0, _purse[_purse.Cash]);
        Add(_purse.Cash, int.MaxValue);
        // The sum would overflow to a negative number, so the balance has to stop at the largest
        // int.
        Add(_purse.Cash, 5);
        Assert.Equal(int.MaxValue, _purse[_purse.Cash]);

        Add(_purse.Shield, 5);
        // Lowering the cap does not touch what is held. The next change applies it, even one of 0.
        _purse.Shield.Cap = 1;
        Assert.Equal(3, _purse[_purse.Shield]);
        Add(_purse.Shield, 0);
        Assert.Equal(1, _purse[_purse.Shield]);
        Economy.RemoveItem(_purse.Shield.Create(10));
        Assert.Equal(0, _purse[_purse.Shield]);
    }

    [Fact]
    public void Balances_are_stored_as_they_always_were()
    {
        Economy.AddItems([_purse.Cash.Create(7), _purse.Experience.Create(120)]);
        _purse.Experience.ClaimTier(0);
        var stored = JObject.Parse(_purse.Stored);
        // DeepEquals ignores spacing and the order of properties but not their names or values, so
        // renaming a stored field fails here before it makes saved balances unreadable.
        Assert.True(JToken.DeepEquals(JToken.Parse("""[{"_amount":7,"_typeName":"Cash"}]"""), stored["currencies"]!["Items"]));
        Assert.True(JToken.DeepEquals(
            JToken.Parse("""[{"_amount":120,"_typeName":"Experience","_tiersClaimed":[],"_claimedAmount":0}]"""), stored["tiers"]!["Items"]));
    }

    [Fact]
    public async Task What_could_not_be_saved_is_reported_at_the_start()
    {
        // Two things go wrong on purpose: the save has no page, and the only transactor is for
        // capped items, so no one keeps Cash. Assert.Collection demands exactly these two lines in
        // this order.
        var injector = new ConfigEconomyInjector(new Wendlow.SavePages(() => new(), () => { }), null)
        {
            ItemTransactors = [new CappedItemTransactor()],
            EconomyVisuals = new(),
        };
        injector.AddItemConfigs([_purse.Cash]);
        await injector.ResolveDependenciesAsync(default);
        Assert.Collection(_log, line => Assert.Contains("no page", line.Text), line => Assert.Contains("Nobody keeps Cash", line.Text));
    }
}
