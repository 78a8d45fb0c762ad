/*
 * Checks balances that are more than one saved number: numbered pieces, a recharging amount inside
 * a piece, a cap that depends on another item, and a balance that is not stored. The purse
 * supplies the economy; a test gives it types and transactors and restarts it, which reads back
 * what was stored. The nested lamp and oil classes are the smallest items, configs and transactors
 * that take these paths.
 */
using Newtonsoft.Json;
using Tallymar;

namespace Tests.Economies;

/// Single pieces, caps by level and balances that are not saved.
public sealed class BalanceKindTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();
    readonly LampConfig _lamp = new() { TypeName = "Lamp" };
    readonly OilConfig _oil = new() { Config = new() { MaxAmount = 5, CanOvercharge = false } };

    public BalanceKindTests()
    {
        // Gives the oil the type name "0_Lamp", which the Oil property of a lamp must carry as
        // well for the two to match.
        _oil.SetTypeName("Lamp", 0);
        _purse.MoreTransactors = () => [new LampTransactor { SaveDataPageName = "lamps" }];
        _purse.RestartWith(_lamp);
    }

    /// <summary>
    /// Read through the purse at each use, because the tests restart it midway.
    /// </summary>
    Economy Economy => _purse.Economy;
    LampTransactor Lamps => Economy.GetTransactor<LampTransactor>();
    IEnumerable<int> Ids => Lamps.GetAllItems().Cast<Lamp>().Select(lamp => lamp.ID);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Pieces_have_numbers_that_are_never_given_twice()
    {
        // An amount of 3 without an ID becomes three pieces of 1, numbered 1 to 3.
        Economy.AddItem(_lamp.Create(3));
        Assert.Equal(["1 Lamp", "1 Lamp", "1 Lamp", "60 Dice"], Economy.GetItems([_purse.Dice, _lamp]).Select(item => item.ToString()));
        Economy.RemoveItem(new Lamp { Amount = 1, ID = 3 });
        // Adding with a known ID raises that piece from 1 to 3, while the update below sets piece
        // 2 to 7 outright.
        Economy.AddItem(new Lamp { Amount = 2, ID = 1 });
        Economy.UpdateItem(new Lamp { Amount = 7, ID = 2 });
        _purse.Restart();
        Economy.AddItem(_lamp.Create(1));
        // The next number is stored too, so after the restart the new lamp gets 4 although 3 is
        // free.
        Assert.Equal([1, 2, 4], Ids);
        Assert.Equal([3, 7, 1], Lamps.GetAllItems().Select(lamp => lamp.Amount));
        Assert.False(Economy.CanRemove(new Lamp { Amount = 1, ID = 3 }));

        var shared = 40;
        // From here the numbers come from outside: two lamps take 40 and 41, and the counter is
        // written back through the second function.
        Lamps.OverrideIdReadWrite(() => shared, next => shared = next);
        Economy.AddItem(_lamp.Create(2));
        Assert.Equal([1, 2, 4, 40, 41], Ids);

        // Stored pieces whose type is no longer known are not shown.
        _purse.MoreTypes.Clear();
        _purse.Restart();
        Assert.Empty(Ids);
    }

    [Fact]
    public void What_lives_inside_a_piece_grows_back_there()
    {
        var oil = new OilTransactor();
        _purse.MoreTransactors = () => [new LampTransactor { SaveDataPageName = "lamps" }, oil];
        _purse.RestartWith(_oil);
        // This must follow the restart, which puts a new lamp transactor in place; linked earlier,
        // the oil would look into the old one.
        oil.Init(Lamps, lamp => lamp.Oil);
        Economy.AddItem(_lamp.Create(1));
        var inLamp = ((Lamp)Lamps.GetItem(1)!).Oil;
        IEconomyItem Oil(int amount)
        {
            var item = (IdentifiableRechargingItem)_oil.Create(amount);
            item.SetID(1);
            return item;
        }

        // A new lamp is full, whatever comes with it.
        Economy.AddItem(Oil(1));
        // The extra unit is lost because the lamp holds 5 and may not overcharge. Of those 5, 4
        // can be taken but not all.
        Assert.Equal((5, true, false), (inLamp.Amount, Economy.CanRemove(Oil(4)), Economy.CanRemove(Oil(5))));
        Economy.RemoveItem(Oil(4));
        _purse.Now += TimeSpan.FromMinutes(2.5);
        // After the removal 1 is left, and 2.5 minutes bring two whole units, giving 3.
        Assert.Equal(["0_Lamp +2 = 3"], _purse.Hear(Economy.Refresh));
    }

    [Fact]
    public void A_cap_follows_its_level_at_the_next_addition()
    {
        var ladder = new CappedByLevelItemConfig { TypeName = "Ladder", CapLevelReference = _purse.Ticket, CapPerLevel = [5, 10, 20] };
        _purse.RestartWith(ladder);
        // The tickets come first, since they are the level. Level 7 is beyond the list and uses
        // its last cap, so 50 is cut to 20.
        Economy.AddItemsParams(_purse.Ticket.Create(7), ladder.Create(50));
        Economy.RemoveItem(_purse.Ticket.Create(7));
        Assert.Equal(20, _purse[ladder]);
        // Losing the tickets lowers the cap to 5 but leaves the balance at 20; even an addition of
        // nothing then applies it.
        Economy.AddItem(ladder.Create(0));
        Assert.Equal(5, _purse[ladder]);
    }

    [Fact]
    public void A_local_balance_may_fall_below_zero_and_is_forgotten()
    {
        var local = new LocalCurrencyItemConfig { TypeName = "Local" };
        _purse.RestartWith(local);
        Economy.AddItemsParams(local.Create(3), local.Create(-5));
        Assert.Equal(-2, _purse[local]);
        _purse.Restart();
        Assert.Equal(0, _purse[local]);
    }

    sealed class Lamp() : CurrencyItem(0, "Lamp"), IIdentifiableItem
    {
        [JsonProperty] public int ID { get; set; }
        [JsonProperty] public IdentifiableRechargingItem Oil { get; set; } = new(0, "0_Lamp");

        public void SetID(int id) => ID = id;
    }

    sealed class LampConfig : ScriptableObjectItemConfig
    {
        public override Type ItemTransactorType => typeof(LampTransactor);

        /// <summary>
        /// The ID stays 0, which tells the transactor to make new pieces instead of adding to an
        /// existing one.
        /// </summary>
        public override IEconomyItem Create(int amount) => new Lamp { Amount = amount };
    }

    sealed class LampTransactor : IdentifiableUserDataItemTransactor<Lamp>;

    sealed class OilConfig : RechargableSubItemConfig
    {
        public override Type ItemTransactorType => typeof(OilTransactor);
    }

    sealed class OilTransactor : IdTrackingRechargingItemTransactor<IdentifiableRechargingItem, Lamp, LampTransactor>
    {
        public override Type ItemTransactorType => typeof(OilTransactor);
    }
}
