/*
 * Checks which balances the counters at the top show, and whether their buttons work, as screens
 * open and close. The constructor builds a flow stack with a Home screen at the bottom, loads the
 * HUD on it and waits until the counters are in. Tests then push small screens that differ only in
 * the filter interfaces they implement, and read the result through Seen and LeadOn. Screens based
 * on Popup stay open until a test completes their End.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class CurrencyHUDTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Purse _purse = new();
    readonly FlowStack _stack = new(Game.RunToken);
    readonly CurrencyHUDController _balances;
    readonly HUDController _hud = new();
    readonly Offer _offer = new();

    public CurrencyHUDTests()
    {
        _player = new(_loop);
        var place = new ItemVisualsHandle { Name = "Hud" };
        // The looks must be in the handle before the controller is initialised and makes its
        // counters from them. Only Cash gets a screen to open on a tap, which the tap test relies
        // on.
        foreach (var type in new ScriptableObjectItemConfig[] { _purse.Cash, _purse.Dice })
            place.AddVisualConfig(type.TypeName,
                new ItemVisualConfig { ItemViewPrefab = Counter, OnClickViewController = type == _purse.Cash ? _offer : null });
        _balances = new()
        {
            CurrencyConfigs = [_purse.Cash, _purse.Dice],
            VisualsHandle = place,
            ViewLoader = ViewLoader.Template(() => new CurrencyHUDView(place))
        };
        _balances.Init(_purse.Economy);
        _hud.FragmentViewControllers = [_balances];
        // The push is not awaited because it ends only when Home closes. Home has to be on the
        // stack before the HUD loads, so that the HUD finds a screen to take its fragments from.
        _stack.Push(new Home(_balances)).Forget();
        _loop.Run(() => _hud.Load(_stack, default));
        _player.Wait(0.5f);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Each_screen_says_which_balances_it_needs_and_home_has_all_of_them()
    {
        Assert.Equal("Cash Dice", Seen());
        var shop = new Shop(_purse.Cash);
        _stack.Push(shop).Forget();
        _player.Wait(0.5f);
        Assert.Equal("Cash", Seen());
        var popup = new Popup();
        _stack.Push(popup).Forget();
        _player.Wait(0.5f);
        // A plain popup implements no filter, so no balance is shown over it. Once it closes, the
        // choice of the shop below must apply again, not that of Home.
        Assert.Equal("", Seen());
        popup.End.SetResult();
        _player.Wait(0.5f);
        Assert.Equal("Cash", Seen());
        shop.End.SetResult();
        _player.Wait(0.5f);
        Assert.Equal("Cash Dice", Seen());
    }

    [Fact]
    public void They_come_back_however_quickly_a_screen_closes()
    {
        _hud.SetActiveFragments([]);
        // This wait is far shorter than the half second other tests allow for a change, so the
        // counters are called back while they are still leaving. The end of that hiding must not
        // take them away again.
        _player.Wait(0.1f);
        _hud.SetActiveFragments([_balances]);
        _balances.SetAllCurrenciesVisible();
        _player.Wait(1);
        Assert.Equal("Cash Dice", Seen());
        _hud.SetActiveFragments([]);
        _player.Wait(1);
        Assert.Null(Scene.First<CurrencyHUDView>(hidden: false));
    }

    [Fact]
    public void Over_a_wheel_they_all_stay_but_lead_nowhere()
    {
        Assert.True(LeadOn());
        var wheel = new Wheel();
        _stack.Push(wheel).Forget();
        _player.Wait(0.5f);
        // Wheel asks for all balances but, unlike Home, does not set LeadsToMore, so the counters
        // stay in sight with their buttons switched off.
        Assert.Equal(("Cash Dice", false), (Seen(), LeadOn()));
        wheel.End.SetResult();
        _player.Wait(0.5f);
        Assert.True(LeadOn());
    }

    [Fact]
    public void They_lead_to_more_again_after_a_popup_over_a_page_without_them()
    {
        // This second Home gets no fragments, so the balances are gone on it and come back only
        // through Gifts, which switches their buttons off.
        _stack.Push(new Home()).Forget();
        var gifts = new Gifts(_balances, _purse.Dice);
        _stack.Push(gifts).Forget();
        _player.Wait(0.5f);
        Assert.Equal(("Dice", false), (Seen(), LeadOn()));
        gifts.End.SetResult();
        _player.Wait(1);
        // The page below does not ask for the balances, so they are called back by hand. The lock
        // set for Gifts must not have outlived it.
        _hud.SetActiveFragments([_balances]);
        _player.Wait(0.5f);
        Assert.True(LeadOn());
    }

    [Fact]
    public void All_are_shown_only_while_the_balances_are_and_only_for_that_time()
    {
        _balances.SetVisibleCurrencies([_purse.Dice]);
        _balances.SetAllCurrenciesVisible();
        _player.Wait(1);
        Assert.Equal("Cash Dice", Seen());
        _hud.SetActiveFragments([]);
        // While the balances are away this call must leave no trace: once they return, the earlier
        // choice of Dice alone applies again.
        _balances.SetAllCurrenciesVisible();
        // After this short time the counters have left full size but their view is still on the
        // scene. After a full second there would be no visible view, and Seen would fail on null.
        _player.Wait(0.1f);
        Assert.Equal("", Seen());
        _hud.SetActiveFragments([_balances]);
        _player.Wait(1);
        Assert.Equal("Dice", Seen());
    }

    [Theory]
    [InlineData(0, "Cash")]
    [InlineData(1, null)]
    public void A_tap_on_a_counter_opens_the_screen_of_its_item_if_it_has_one(int counter, string? offered)
    {
        using var actions = new ForceableFlowActions(_stack.FlowPath, default);
        _balances.AddActions(_stack, null!, actions, default);
        // The action is started before the tap and waits for it. With Cash it stays open because
        // Offer never gives a result; with Dice there is nothing to open, so it completes.
        var pass = actions.OnInvokeAsync();
        Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[counter].Button!.Press();
        _player.Wait(0.1f);
        Assert.Equal(offered, _offer.Item?.TypeName);
        Assert.Equal(offered != null, _stack.CurrentViewController == _offer);
        Assert.Equal(offered == null, pass.IsCompletedSuccessfully);
    }

    /// <summary>
    /// Builds a new counter on each call, as a prefab would. Hiding scales the label to zero, and
    /// Seen depends on exactly that to tell which balances are shown.
    /// </summary>
    static Node Counter()
    {
        var label = new Label();
        var button = new Button();
        return new RefreshingEconomyItemView
        {
            AmountText = label,
            VisibleStateChanger = new(new SetScaleStateSwitcher(label, Vector2.Zero, Vector2.One)),
            Button = button,
            Children = [label, button]
        };
    }

    /// <summary>
    /// Unlike Seen it does not leave out counters that are scaled away. On an empty pool it would
    /// be true.
    /// </summary>
    static bool LeadOn() => Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews().All(row => row.Button!.Active);

    /// <summary>
    /// Lists the types whose label has its full size, in the order of the pool. A label still
    /// growing or shrinking does not count, so tests wait before they ask.
    /// </summary>
    static string Seen() => string.Join(' ', Scene.First<CurrencyHUDView>(hidden: false)!.CurrencyItemPool.GetItemViews()
        .Where(row => row.AmountText!.Scale == Vector2.One).Select(row => row.TypeName));

    class Popup : ViewController
    {
        public TaskCompletionSource End { get; } = new();

        /// <summary>
        /// Ends when the test completes End, or as cancelled when the token is.
        /// </summary>
        public override Task Push(FlowStack stack, CancellationToken token) => End.Task.WaitAsync(token);
    }

    sealed class Offer : ResultViewController<bool>, IDependentViewController<IEconomyItem>
    {
        public IEconomyItem? Item { get; private set; }

        public void Init(IEconomyItem input) => Item = input;

        /// <summary>
        /// The source is kept nowhere, so no result can arrive; only the token ends this screen.
        /// </summary>
        public override Task<bool> Push(FlowStack stack, CancellationToken token) => new TaskCompletionSource<bool>().Task.WaitAsync(token);
    }

    sealed class Shop(params IItemFactory[] currencies) : Popup, ICurrencyHUDFilter
    {
        public IEnumerable<IItemFactory> GetActiveCurrencies() => currencies;
    }

    sealed class Gifts(BaseFragmentViewController balances, params IItemFactory[] currencies) : Popup, IHUDFilter, ICurrencyHUDFilter
    {
        public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [balances];

        public IEnumerable<IItemFactory> GetActiveCurrencies() => currencies;
    }

    sealed class Wheel : Popup, IAllCurrenciesHUDFilter;

    sealed class Home(params BaseFragmentViewController[] fragments) : Popup, IHUDFilter, IAllCurrenciesHUDFilter
    {
        public bool LeadsToMore => true;

        public IEnumerable<BaseFragmentViewController> GetActiveFragments() => fragments;
    }
}
