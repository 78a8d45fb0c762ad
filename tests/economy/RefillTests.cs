/*
 * Checks how a recharging balance grows or runs down with the clock. The tests take or set dice in
 * a Purse, move its Now and then refresh, either by a call or by stepping the game loop, which
 * brings refills on its own. With the Purse's settings five dice come every three minutes up to
 * 60, and a time stamp on the item holds from when the next step counts.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class RefillTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// With 30 minutes a step, 75 minutes pay two steps, so 2 becomes 4 and the stamp moves to
    /// 11:00, which keeps the odd 15 minutes. From 4 the amount stops at 5, yet listeners are told
    /// +2, the steps and not the real rise. A full balance or an unfinished step leaves the stamp
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(2, "10:00", "11:15", 4, "11:00", 2)]
    [InlineData(4, "10:00", "11:15", 5, "11:00", 2)]
    [InlineData(5, "10:00", "11:15", 5, "10:00", null)]
    [InlineData(2, "10:00", "10:29", 2, "10:00", null)]
    // A clock that steps back by up to an hour is waited for. After a longer step the time counts from there.
    [InlineData(2, "10:00", "09:00", 2, "10:00", null)]
    [InlineData(2, "10:00", "08:59", 2, "08:59", null)]
    public void Steps_that_are_due_come_and_the_rest_goes_on_counting(int amount, string since, string now, int expected, string expectedSince, int? gain)
    {
        _purse.Dice.Config = new() { MaxAmount = 5, MinutesPerUnit = 30 };
        var dice = (RechargingItem)_purse.Economy.GetItem(_purse.Dice)!;
        dice.Amount = amount;
        dice.Timestamp = At(since).Ticks;
        _purse.Now = At(now);
        var heard = _purse.Hear(_purse.Economy.Refresh);
        Assert.Equal((expected, At(expectedSince)), (dice.Amount, new DateTime(dice.Timestamp)));
        Assert.Equal(gain == null ? [] : [$"Dice +{gain} = {expected}"], heard);
    }

    [Fact]
    public void Dice_grow_back_also_while_the_game_is_closed()
    {
        Take(60);
        // Eight minutes are two gains of 5 and two minutes over, hence one minute to the next. The
        // missing 50 dice are ten gains or 30 minutes, less those two.
        _purse.Now += TimeSpan.FromMinutes(8);
        _purse.Restart();
        _loop.StepUntil(() => _purse[_purse.Dice] > 0);
        Assert.Equal(10, _purse[_purse.Dice]);
        Assert.Equal(_purse.Now.AddMinutes(1), _purse.Dice.TimeNext(Dice));
        Assert.Equal(_purse.Now.AddMinutes(28), _purse.Dice.TimeFull(Dice));
        Assert.Equal(2 / 3f, _purse.Dice.ProgressForNextGive(Dice, _purse.Now), 3);
    }

    /// <summary>
    /// After 9 minutes 30 has become 45, and in the second row 50 has become the full 60. Dice are
    /// then taken with the clock one minute before the start. If that taking moved the stamp back,
    /// the last ten minutes would pay three gains again.
    /// </summary>
    [Theory]
    [InlineData(30, 40)]
    [InlineData(10, 50)]
    public void A_small_step_back_and_forth_of_the_clock_pays_nothing_twice(int spent, int left)
    {
        var economy = _purse.Economy;
        economy.RemoveItem(_purse.Dice.Create(spent));
        _purse.Now += TimeSpan.FromMinutes(9);
        economy.Refresh();
        _purse.Now -= TimeSpan.FromMinutes(10);
        economy.Refresh();
        economy.RemoveItem(_purse.Dice.Create(_purse[_purse.Dice] - left));
        _purse.Now += TimeSpan.FromMinutes(10);
        economy.Refresh();
        Assert.Equal(left, _purse[_purse.Dice]);
    }

    [Fact]
    public void Who_hears_of_a_refill_finds_all_of_them_stored()
    {
        var films = new LateRefill();
        _purse.Economy.Init([], [films], null);
        Take(30);
        _purse.Now += TimeSpan.FromMinutes(3);
        var stored = false;
        // Copies the flag at the moment of the call, so the test holds only if EndTransaction of
        // LateRefill has run before this listener is told.
        _purse.Economy.RegisterTypedItemUpdatedCallback(_purse.Dice, (_, _) => stored = films.Stored);
        _purse.Economy.Refresh();
        Assert.True(stored);
    }

    [Fact]
    public void Asking_whether_something_is_due_changes_nothing()
    {
        _purse.Economy.RemoveItem(_purse.Dice.Create(30));
        var dice = (RechargingItem)_purse.Economy.GetItem(_purse.Dice)!;
        var stamp = dice.Timestamp;
        _purse.Now = _purse.Now.AddYears(-1);
        Assert.True(_purse.Economy.GetTransactor<RechargingUserDataItemTransactor>().WillRecharge());
        Assert.Equal(stamp, dice.Timestamp);
    }

    [Fact]
    public void A_wrong_clock_neither_empties_nor_floods()
    {
        Take(55);
        var right = _purse.Now;
        _purse.Now = right.AddYears(1);
        _purse.Economy.Refresh();
        Assert.Equal(60, _purse[_purse.Dice]);
        // These are taken a year ahead and leave a stamp there. Back at the right time the refresh
        // pays nothing and counts from then on, so three minutes later 30 is 35.
        Take(30);
        _purse.Now = right;
        _purse.Economy.Refresh();
        Assert.Equal(30, _purse[_purse.Dice]);
        _purse.Now = right.AddMinutes(3);
        _purse.Economy.Refresh();
        Assert.Equal(35, _purse[_purse.Dice]);
    }

    [Fact]
    public void A_balance_that_was_never_used_follows_its_maximum()
    {
        _purse.Dice.SetOverrideConfig(new() { MaxAmount = 70, MinutesPerUnit = 0.01f, UnitsPerGain = 8 });
        // The clock stands still and 10 is no multiple of the 8 units in a gain, so the rise can
        // only come from the new maximum.
        Assert.Equal(["Dice +10 = 70"], _purse.Hear(_purse.Economy.Refresh));
        Dice.Upgrade = 5;
        _purse.Economy.Refresh();
        Assert.Equal(75, _purse.Dice.MaxAmount);
    }

    [Fact]
    public void A_balance_that_is_set_grows_from_there()
    {
        _purse.Economy.UpdateItem(_purse.Dice.Create(3));
        _purse.Economy.Refresh();
        Assert.Equal(3, _purse[_purse.Dice]);
        _purse.Now += TimeSpan.FromMinutes(3);
        _purse.Economy.Refresh();
        Assert.Equal(8, _purse[_purse.Dice]);
        _purse.Economy.AddItem(_purse.Dice.Create(100));
        _purse.Now += TimeSpan.FromHours(1);
        _purse.Economy.Refresh();
        Assert.Equal(108, _purse[_purse.Dice]);
    }

    [Fact]
    public void Bought_time_runs_out_from_when_it_was_bought()
    {
        // Negative units make the balance run down, here by one a minute. Had the count begun when
        // the amount was set to 0, the three days would have eaten the 60 at once.
        _purse.Dice.Config = new() { MaxAmount = 1000, UnitsPerGain = -1, DefaultToMax = false, CanOvercharge = false };
        _purse.Economy.UpdateItem(_purse.Dice.Create(0));
        _purse.Now += TimeSpan.FromDays(3);
        Assert.Empty(_purse.Hear(_purse.Economy.Refresh));
        _purse.Economy.AddItem(_purse.Dice.Create(60));
        _purse.Now += TimeSpan.FromMinutes(20);
        _purse.Economy.Refresh();
        Assert.Equal(40, _purse[_purse.Dice]);
    }

    [Fact]
    public void A_failing_listener_does_not_end_the_refills()
    {
        _purse.Economy.OnFirstRefresh = () => throw new InvalidOperationException("a broken correction");
        _purse.Economy.RegisterItemUpdatedCallback((_, _, _) => throw new InvalidOperationException("a broken view"));
        Take(60);
        for (var amount = 5; amount <= 20; amount += 5)
        {
            _purse.Now += TimeSpan.FromMinutes(3);
            _loop.StepUntil(() => _purse[_purse.Dice] == amount);
        }
    }

    RechargingItem Dice => (RechargingItem)_purse.Economy.GetItem(_purse.Dice)!;

    void Take(int dice) => _purse.Economy.RemoveItem(_purse.Dice.Create(dice));

    static DateTime At(string time) => new DateTime(2030, 5, 1) + TimeSpan.Parse(time);

    /// A refill that is always due, and the last to be stored.
    sealed class LateRefill : NothingItemTransactor, ITimeRechargingTransactor
    {
        public bool Stored { get; private set; }

        public void Init(Func<DateTime> getTime, IEnumerable<IRechargingItemConfig> rechargingItemConfigs) { }

        public bool WillRecharge() => true;

        public IReadOnlyList<(IEconomyItem Item, int Change)> Refresh() => [];

        /// <summary>
        /// Naming ITimeRechargingTransactor on the class binds IItemTransactor to this method, so
        /// calls through the interface reach it and not the base class.
        /// </summary>
        void IItemTransactor.EndTransaction() => Stored = true;
    }
}
