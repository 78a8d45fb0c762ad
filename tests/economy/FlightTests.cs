/*
 * Checks prizes and costs that fly between a screen and the counters. The constructor makes the
 * shipped assets and their economy, hands them to the shared EconomyManager and shows counters for
 * Cash and Dice. A gain is booked as soon as its flight starts, while the counter is held back
 * until the flight lands. Tests start flights with Win or through the manager, disturb them, and
 * finish with AssertEnd, which checks the number and that nothing is left over.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Economies;

/// Prizes that fly to the counters of the game.
public sealed class FlightTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly EconomyAssets _items;
    readonly CurrencyHUDView _counters;
    readonly Node2D _screen = new();
    readonly CancellationTokenSource _closing = new();

    public FlightTests()
    {
        _player = new(_loop);
        var assets = new Assets { Content = GameContent.Shipped };
        assets.MakeAll();
        _items = assets.Items;
        var injector = _items.MakeEconomy(new SavePages(() => new(), () => { }), () => new(2030, 5, 1));
        // Blocks until the economy exists, because the manager and the counters take it in the
        // next lines.
        injector.ResolveDependenciesAsync(default).GetAwaiter().GetResult();
        EconomyManager.Instance.Init(injector.Economy, _items.Cash, _items.Experience, _items.CollectVisuals, _items.CostVisuals);
        Scene.Current.Add(_screen);
        _counters = Scene.Current.Add(new CurrencyHUDView(_items.HudVisuals));
        _counters.Init(injector.Economy.GetItems([_items.Cash, _items.Dice]), injector.Economy);
        _counters.SetVisibleCurrencies(["Cash", "Dice"]);
        _player.Wait(0.5f);
    }

    /// <summary>
    /// Cash was given to the counters first, so its view is at index 0.
    /// </summary>
    string Shown => _counters.CurrencyItemPool.GetItemViews()[0].AmountText!.Text;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_counter_waits_for_what_flies_and_three_quick_prizes_end_on_the_right_number()
    {
        Win(50).Forget();
        // The balance is already 50 while the counter still says 0. The following prizes start 0.2
        // seconds apart, before the first has landed, and each must keep the counter waiting.
        Assert.Equal((50, "0"), (EconomyManager.Instance.MainCurrencyAmount, Shown));
        for (var prize = 0; prize < 2; prize++)
        {
            _player.Wait(0.2f);
            Win(50).Forget();
        }
        Assert.Equal("0", Shown);
        AssertEnd("150");
    }

    [Theory]
    [InlineData("cancelled", 0.1f)]
    [InlineData("cancelled", 0.9f)]
    [InlineData("screen closed", 0.5f)]
    [InlineData("screen hidden", 0.5f)]
    [InlineData("counters hidden for a while", 0.9f)]
    [InlineData("window resized", 0.5f)]
    public void Whatever_happens_to_a_flight_the_number_is_right_and_nothing_is_left(string what, float after)
    {
        var flight = Win(50);
        // The delay picks the moment of the disturbance, so that a flight is caught both soon
        // after its start and later on its way.
        _player.Wait(after);
        switch (what)
        {
            case "cancelled": _closing.Cancel(); break;
            case "screen closed": _screen.Destroy(); break;
            case "screen hidden": _screen.Active = false; break;
            case "window resized": _loop.Resize(new(1600, 900)); break;
            default:
                _counters.Active = false;
                _player.Wait(0.1f);
                _counters.Active = true;
                break;
        }
        AssertEnd("50");
        // Only the token makes the task end as cancelled. A closed or hidden screen cuts the
        // flight short too, but the caller must not see that as a cancellation.
        Assert.Equal(what == "cancelled", flight.IsCanceled);
    }

    [Theory]
    [InlineData("Dice", "+90")]
    [InlineData("AdFreeSubscription", "<size=80%>+</size>1h")] // Of 90 minutes only the hours are told.
    public void Time_flies_in_as_time(string type, string says)
    {
        EconomyManager.Instance.AnimateCollection(type.GetEconomyItem(90)!, _screen, default, default).Forget();
        Assert.Equal(says, Scene.First<FlightView>()!.AmountText!.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_wide_window_it_is_as_large_as_the_counters_wherever_it_comes_from(bool fromPage)
    {
        // The same prize starts once from a plain node and once from a page, and its world scale
        // must not depend on that parent.
        _loop.Resize(new(1920, 1080));
        EconomyManager.Instance.AnimateCollection(_items.Cash.Create(50), fromPage ? Scene.Current.Add(new Spread()) : _screen, default, default).Forget();
        Assert.Equal(1.35f, Scene.First<FlightView>()!.WorldScale.X, 0.01f);
    }

    /// <summary>
    /// The sign of a cost is ignored: 120 less 50 leaves 70 for both -50 and 50. A cost of 200
    /// exceeds the balance and stops at 0.
    /// </summary>
    [Theory]
    [InlineData(-50, 70)]
    [InlineData(50, 70)]
    [InlineData(200, 0)]
    public void Costs_leave_whatever_their_sign(int amount, int left)
    {
        EconomyManager.Instance.Economy.AddItem(_items.Cash.Create(120));
        EconomyManager.Instance.AnimateRemovalAndRemoveItem(_items.Cash.Create(amount), _screen, default, default).Forget();
        AssertEnd(left.ToString());
    }

    [Fact]
    public void Prizes_won_together_say_their_amounts_one_above_the_other()
    {
        Win(50).Forget();
        Win(140).Forget();
        _player.Wait(0.4f);
        var line = Scene.First<FlightView>()!.AmountText!.Area.Height;
        // The second amount is moved by exactly one line height so that both can be read. After
        // the wait below these flights are over, and a new amount starts without a shift again.
        Assert.Equal([0, line], Scene.All<FlightView>().Select(it => it.AmountText!.Shift.Y));

        _player.Wait(2.5f);
        Win(50).Forget();
        Assert.Equal(0, Scene.First<FlightView>()!.AmountText!.Shift.Y);
    }

    [Fact]
    public void An_amount_that_is_won_a_little_higher_leaves_those_below_readable()
    {
        var amounts = new List<Node2D>();
        void Say(float y)
        {
            var place = _screen.Add(new Node2D { Anchor = Anchor.Center, Offset = new(0, y) });
            EconomyManager.Instance.AnimateCollectionAndAddItem(_items.Cash.Create(1800), place, default, _closing.Token).Forget();
            amounts.Add(place.Find<FlightView>()!.AmountText!);
        }
        Say(0);
        Say(0);
        Say(0);
        Say(2.2f * amounts[0].Area.Height);
        _player.Wait(0.5f);
        var heights = amounts.Select(amount => amount.Box.Center.Y).Order().ToList();
        // Sorted by height, neighbours must be more than 0.9 of a box apart, which allows a slight
        // overlap but no hidden number.
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > 0.9f * amounts[0].Box.Height));
    }

    [Fact]
    public void What_has_no_view_of_its_own_arrives_without_one()
    {
        // The looks of the counters hold no view for a flight, so the prize has to be booked
        // without one and the counter let go all the same. A prize of 0 must not disturb the
        // number either.
        Win(50, _items.HudVisuals).Forget();
        AssertEnd("50");
        EconomyManager.Instance.AnimateCollectionAndAddItem(_items.Cash.Create(0), _screen, default, default).Forget();
        AssertEnd("50");
    }

    [Fact]
    public void Callers_hear_of_start_and_end_also_without_a_view_but_not_of_the_end_of_a_broken_flight()
    {
        var heard = "";
        void Fly(ItemVisualsHandle? looks) => EconomyManager.Instance.AnimateCollectionAndAddItem(
            _items.Cash.Create(5), _screen, default, _closing.Token, 1, () => heard += "start ", () => heard += "end ", looks).Forget();

        // An empty handle has no view to fly, so both callbacks run before the call returns.
        // Passing null uses the usual looks and really flies.
        Fly(new());
        Assert.Equal("start end ", heard);
        Fly(null);
        _closing.Cancel();
        // Both gains of 5 count, although the second flight was cancelled: the money is booked at
        // the start, and only the end callback is left out.
        AssertEnd("10");
        Assert.Equal("start end start ", heard);
    }

    [Fact]
    public void What_is_spent_is_seen_to_go_from_where_it_was_paid()
    {
        var button = _screen.Add(new Node2D { Anchor = Anchor.Center, Offset = new(200, -300), Size = new(100) });
        _loop.Step();
        Wallet.ShowSpending(_items.Cash.Create(3), button);
        var spending = Scene.First<FragmentSpendEconomyItemView>()!;
        // Three Cash make three fragments, and they start where the button is.
        Assert.Equal((3, button.WorldPosition), (spending.Fragments.Items.Count, spending.WorldPosition));
        AssertEnd("0");
    }

    /// <summary>
    /// Books and flies a prize under the token of _closing, so a test can cancel it on the way.
    /// </summary>
    Task Win(int cash, ItemVisualsHandle? looks = null) =>
        EconomyManager.Instance.AnimateCollectionAndAddItem(_items.Cash.Create(cash), _screen, default, _closing.Token, overrideVisualHandle: looks);

    /// <summary>
    /// Waits long enough for flights to finish. Besides the text it checks that Cash is no longer
    /// held back, since a forgotten pause would freeze the counter for later changes, and that no
    /// flying view is left on the scene.
    /// </summary>
    void AssertEnd(string shown)
    {
        _player.Wait(2.5f);
        Assert.Equal(shown, Shown);
        Assert.False(EconomyManager.Instance.Economy.IsHeldBack(_items.Cash));
        Assert.Null(Scene.First<ICollectableItemView>());
    }
}
