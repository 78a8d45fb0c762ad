/*
 * Shows prices on a price button and checks its text, colour and whether it can be pressed as
 * balances and time change. The constructor adds the types, resolves the injector and only then
 * takes the economy and makes the view. Tests change a balance, call Show and read Seen. Waiting
 * goes through Pass, which moves the economy's clock and then lets the loop run.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class PriceViewTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly CurrencyItemConfig _cash = new() { TypeName = "Cash" };
    readonly FreeItemConfig _free = new() { TypeName = "Free" };
    readonly RewardedAdPlacement _film = new() { TypeName = "Film", Config = new() { DefaultViewsPerDay = 3 }, RechargeTimeInMinutes = 10 };
    readonly RewardedAdPlacement _endless = new() { TypeName = "Endless", Config = new() { DefaultViewsPerDay = 0 } };
    readonly RechargableItemConfig _gift = new() { TypeName = "Gift", Config = new() { MaxAmount = 1, MinutesPerUnit = 10, UnitsPerGain = 1 } };
    readonly Economy _economy;
    readonly PriceButtonItemView _view;
    DateTime _now = new(2030, 5, 1, 10, 0, 0, DateTimeKind.Utc);

    public PriceViewTests()
    {
        _player = new(_loop);
        // The injector asks for the time through this lambda, so a change of _now reaches the
        // economy at once.
        var injector = new ConfigEconomyInjector(null, () => _now)
        {
            ItemTransactors = [new CurrencyUserDataItemTransactor(), new RechargingUserDataItemTransactor()],
            EconomyVisuals = new(),
        };
        injector.AddItemConfigs([_cash, _free, _film, _endless, _gift]);
        _loop.Run(() => injector.ResolveDependenciesAsync(default));
        _economy = injector.Economy;
        _view = Scene.Current.Add(new PriceButtonItemView(new()));
    }

    /// <summary>
    /// Joins the labels that are visible, so hidden parts of the view do not count. Trim drops the
    /// spaces that empty labels leave at the ends.
    /// </summary>
    string Seen => string.Join(' ', _view.FindAll<Label>(hidden: false).Select(label => label.Text)).Trim();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// One below the price and exactly the price. The button stays usable in both cases; only the
    /// state for affording it differs.
    /// </summary>
    [Theory]
    [InlineData(1499, false)]
    [InlineData(1500, true)]
    public void A_price_in_items_shows_whether_it_can_be_paid(int held, bool affordable)
    {
        _economy.AddItem(_cash.Create(held));
        _view.Show(_economy, _cash.Create(1500));
        Assert.Equal(("1,500", affordable, true), (Seen, _view.CanAffordStateChanger.CurrentState, _view.Button!.Usable));
    }

    [Fact]
    public void A_price_turns_green_and_grey_with_the_balance_also_while_its_counter_is_held_back()
    {
        var button = (PriceButton)_view.Button!;
        _view.Show(_economy, _cash.Create(400));
        Assert.Equal(Hues.Off, button.Tone);
        // Holds back the updates that a counter would follow. The tone must still change, at 400
        // held and again at 399.
        _economy.PauseItemUpdatedCallbacks(_cash);
        _economy.AddItem(_cash.Create(400));
        Assert.Equal(Hues.Go, button.Tone);
        _economy.RemoveItem(_cash.Create(1));
        Assert.Equal(Hues.Off, button.Tone);
    }

    [Fact]
    public void Films_are_counted_and_after_the_last_one_a_countdown_shows_that_survives_hiding()
    {
        // Taking a film from the balance counts as watching one, which leaves 2 of 3.
        _economy.RemoveItem(_film.Create(1));
        _view.Show(_economy, _film.Create(0));
        Assert.Equal("Watch 2/3", Seen);

        _economy.RemoveItem(_film.Create(2));
        _view.Show(_economy, _film.Create(0));
        Assert.Equal(("10m 0s", false), (Seen, _view.Button!.Usable));

        // Time runs out while the view is hidden, so it must look at the balance again when it
        // returns and not go on from the old countdown.
        _view.Active = false;
        Pass(10);
        _view.Active = true;
        Assert.Equal(("Watch 3/3", true), (Seen, _view.Button.Usable));

        // 0 views a day means no limit, so no count is shown.
        _view.Show(_economy, _endless.Create(0));
        Assert.Equal("Watch", Seen);
    }

    [Fact]
    public void A_gift_counts_down_until_it_can_be_collected_and_the_view_can_show_something_else_meanwhile()
    {
        _economy.RemoveItem(_gift.Create(1));
        _view.Show(_economy, _gift.Create(1));
        Pass(4);
        Assert.Equal("6m 0s", Seen);

        _view.Show(_economy, _free.Create(1));
        Assert.Equal(("Free", true), (Seen, _view.Button!.Usable));

        // The wait went on while the free price was shown: 4 minutes before and 6 now make up the
        // 10.
        _view.Show(_economy, _gift.Create(1));
        Pass(6);
        Assert.Equal(("Collect", true), (Seen, _view.Button.Usable));

        // Leaves a countdown running and shows something else. When it ends, it must not write
        // Collect over Free.
        _economy.RemoveItem(_gift.Create(1));
        _view.Show(_economy, _gift.Create(1));
        _view.Show(_economy, _free.Create(1));
        Pass(10);
        Assert.Equal(("Free", true), (Seen, _view.Button.Usable));
    }

    void Pass(int minutes)
    {
        // The clock moves first, so that the view finds the new time when the loop runs. The wait
        // itself does not move _now, which is why a countdown reads exactly 6m 0s.
        _now += TimeSpan.FromMinutes(minutes);
        _player.Wait(3);
    }
}
