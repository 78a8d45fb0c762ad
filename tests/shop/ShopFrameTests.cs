/*
 * Checks the shop framework without the home screen: purchases, bundle cells, the steps of a
 * collect screen and the test film. The constructor opens the samples with 100 cash and makes one
 * product, two freezes and a ticket for 60 cash, from which most expected amounts follow.
 * Controllers are pushed on the test's own stack or run by hand, and time passes only as the loop
 * is stepped or run. The nested classes override single stages of a controller, either to note
 * their order or to keep a screen open.
 */
using Gallery.Samples;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Shops;

/// What every shop and offer can count on.
public sealed class ShopFrameTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Assets _assets;
    readonly FlowStack _stack = new(default);
    readonly List<string> _calls = [];
    readonly IEconomyItem _product;

    /// <summary>
    /// The field initializers have run by now, so the loop exists before any content is opened.
    /// xunit makes a new instance for each test case, so calls noted by one case do not reach the
    /// next.
    /// </summary>
    public ShopFrameTests()
    {
        GameContent.Shipped.UseTextsAndSettings();
        _assets = ShopSamples.Open(cash: 100);
        var goods = new BundleItem(1, "Goods", [Items.StreakFreeze.Create(2), Items.TravelTicket.Create(1)]);
        _product = new ProductItem(1, "DiceAdProduct", goods, Items.Cash.Create(60));
    }

    EconomyAssets Items => _assets.Items;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_purchase_passes_its_stations_in_order_and_an_offer_closes_after_it()
    {
        var shop = new NotingShop(_calls) { ViewLoader = ViewLoader.Template(PlainView), CloseAndHideAfterPurchase = true };
        // The cash item is no product and gets no cell, which is why a single cell is expected
        // below although two items are passed.
        shop.Init(Wallet.Economy, [Items.Cash.Create(1), _product]);
        shop.SetOnPurchaseResult((goods, success) => _calls.Add($"{goods.TypeName} {success}"));
        var open = _stack.Push(shop);
        _loop.Step();

        Assert.Single(Scene.First<ShopView>()!.ShopItemCells.GetItemViews());
        PressCell();
        _loop.StepUntil(() => open.IsCompleted);
        // The result callback comes between the two cover calls, and the counters are still held
        // back when collecting begins. They must be free again once the shop has closed.
        Assert.Equal(["begin", "cover", "Goods True", "no cover", "collect, held back: True", "end True"], _calls);
        Assert.False(Wallet.Economy.IsHeldBack(Items.StreakFreeze));
    }

    [Theory]
    [InlineData(false, 100)]
    [InlineData(true, 40)]
    public void The_owner_of_a_shop_page_can_stop_a_purchase(bool allowed, int cashAfter)
    {
        var page = new ShopController { ViewLoader = ViewLoader.Template(PlainView) };
        page.Init(Wallet.Economy, [_product]);
        // The wrap's answer decides: false leaves the 100 cash untouched, true lets the price of
        // 60 go and leaves 40.
        page.SetBuyActionWrap((_, _) => Task.FromResult(allowed));
        _loop.Run(() => page.Load(_stack, default));
        using var actions = new ForceableFlowActions(null, default);
        page.AddActions(_stack, null!, actions, default);
        // The pass is started before the press, so that it is there to receive the click. It has
        // to complete after a refusal as well.
        var pass = actions.OnInvokeAsync();

        PressCell();
        _loop.StepUntil(() => pass.IsCompleted);
        Assert.Equal(cashAfter, Wallet.Economy.AmountOf(Items.Cash));
    }

    [Fact]
    public void A_bundle_cell_lists_what_has_no_place_of_its_own_and_forgets_it_for_the_next_product()
    {
        var pinned = new EconomyItemView();
        var cell = new ShopBundleItemView(new(new Node2D()))
        {
            BundleItemViewVisuals = Items.ContentVisuals,
            SpecificChildItems = [new(Items.TravelTicket, pinned)],
        };
        cell.Init(Wallet.Economy, null, _product);
        Assert.Equal(("TravelTicket", "StreakFreeze"), (pinned.TypeName, Assert.Single(cell.BundleItemCells.GetItemViews()).TypeName));

        // The same cell is filled again with a product whose goods are no bundle. A freeze left in
        // the list would be shown under the wrong product.
        cell.Init(Wallet.Economy, null, new ProductItem(1, "Plain", Items.Dice.Create(1), Items.Cash.Create(1)));
        Assert.Empty(cell.BundleItemCells.GetItemViews());
    }

    /// <summary>
    /// The goods are two freezes and one ticket. Filtering for the freeze gives (2, 0), and
    /// excluding it gives (0, 1). Dice match nothing in the bundle, so the filter leaves nothing
    /// and all is given: (2, 1).
    /// </summary>
    [Theory]
    [InlineData("StreakFreeze", false, 2, 0)]
    [InlineData("StreakFreeze", true, 0, 1)]
    [InlineData("Dice", false, 2, 1)]
    public void A_sequence_gives_what_its_filter_leaves_or_else_all(string filter, bool exclude, int freezes, int tickets)
    {
        var screen = _assets.Shop.BundleCollectScreen;
        screen.Init((IBundleItem)((IProductItem)_product).ReceivedItem);
        var step = new AddItemsSequenceStep
        {
            Dependency = screen,
            ItemsFilter = [(ScriptableObjectItemConfig)filter.GetItemFactory()!],
            ExcludeInFilter = exclude
        };
        _loop.Run(() => step.Run(default));
        // The amounts are read after the screen has been shown, so showing it must add nothing to
        // what the step gave.
        _loop.Run(() => _stack.Push(screen));
        Assert.Equal((freezes, tickets), (Wallet.Economy.AmountOf(Items.StreakFreeze), Wallet.Economy.AmountOf(Items.TravelTicket)));
    }

    [Fact]
    public void A_sequence_holds_the_counters_until_each_thing_has_flown_and_was_clicked_away()
    {
        var view = new BundleCollectView(Items.ChoiceVisuals, Items.CollectVisuals);
        var screen = new WaitingCollectScreen { ViewLoader = ViewLoader.Template(() => view) };
        screen.Init(new BundleItem(1, "Goods", [Items.Cash.Create(5), Items.Dice.Create(2)]));
        // The push is not awaited, because this screen stays open until it is closed and the steps
        // below have to run meanwhile.
        _stack.Push(screen).Forget();
        var player = new Player(_loop);
        player.WaitFor("For you");
        var click = new ClickButtonSequenceStep { Button = view.CollectButton };
        ISequenceStep[] steps =
        [
            new PauseCallbacksSequenceStep { Dependency = screen },
            new ForEachItemSequenceStep { Dependency = screen, ChildSteps = [new CollectItem { Dependency = screen }, click] },
            new CollectItemsSequenceStep { Dependency = screen },
            new ResumeCallbacksSequenceStep { Dependency = screen },
        ];
        // Runs the steps strictly one after another: the pause must come before the first item is
        // collected and the resume after the last, or the counters would give the new amounts away
        // early.
        async Task RunAll()
        {
            foreach (var step in steps)
                await step.Run(default);
        }

        var run = RunAll();
        // The types follow the order in the bundle. Each one must be seen flying, with its counter
        // held back, before the tap on Collect lets the sequence go on to the next.
        foreach (var type in new IItemFactory[] { Items.Cash, Items.Dice })
        {
            _loop.StepUntil(() => view.FindAll<FlightView>().Any(flight => flight.TypeName == type.TypeName));
            Assert.True(Wallet.Economy.IsHeldBack(type));
            player.Tap("Collect");
        }
        _loop.StepUntil(() => run.IsCompletedSuccessfully);
        Assert.False(Wallet.Economy.IsHeldBack(Items.Cash) || Wallet.Economy.IsHeldBack(Items.Dice) || view.CollectButton.Active);
    }

    [Fact]
    public void A_cost_leaves_from_where_it_was_paid()
    {
        var source = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Size = new(10), Shift = new(120, 300) });
        var screen = _assets.Shop.CollectScreen;
        // The negative amount makes this a cost. The second Init is another overload, which tells
        // the screen the node where the cost was paid.
        screen.Init(new BundleItem(1, "Cost", [Items.Cash.Create(-50)]));
        screen.Init(source);
        var open = _stack.Push(screen);
        _loop.StepUntil(() => Scene.First<FragmentSpendEconomyItemView>() != null);
        // The first fragment is measured in the step in which it appears, before it has moved far;
        // 5 units of distance are allowed.
        Assert.InRange((Scene.First<FragmentSpendEconomyItemView>()!.WorldPosition - source.WorldPosition).Length(), 0, 5);
        _loop.StepUntil(() => open.IsCompletedSuccessfully);
    }

    /// <summary>
    /// Closing while the film still shows 1 counts as not watched; at 0 it counts.
    /// </summary>
    [Theory]
    [InlineData("1", false)]
    [InlineData("0", true)]
    public void The_test_film_counts_when_it_is_closed_at_zero(string timeLeft, bool watched)
    {
        var film = new TestRewardedAdViewController { StackHandle = new() { FlowStack = _stack } }.ViewAd("", "", default);
        new Player(_loop).WaitFor(timeLeft);
        Scene.First<TestRewardedAdView>()!.CloseButton.Press();
        _loop.StepUntil(() => film.IsCompleted);
        // The loop has waited for completion, so reading Result does not block here.
        Assert.Equal(watched, film is { Result: true });
    }

    /// <summary>
    /// Presses the button itself instead of clicking at its place, so layout and animation of the
    /// cell play no part.
    /// </summary>
    static void PressCell() => Scene.First<ShopItemView>()!.PurchaseButton!.Press();

    /// <summary>
    /// The column is passed as the list to fill and is also the view's child, so that the cells
    /// land inside the scene.
    /// </summary>
    ShopView PlainView()
    {
        var list = new Column();
        return new(list, Items.CellVisuals) { Children = [list] };
    }

    /// <summary>
    /// Replaces the screen's own course with a wait for its closing, so that the test can run the
    /// sequence steps by hand without a second sequence beside them.
    /// </summary>
    sealed class WaitingCollectScreen : BundleCollectViewController
    {
        public override Task InternalPush(FlowStack stack, BundleCollectView view, CancellationToken token) => Game.Until(() => IsClosing, token);
    }

    /// <summary>
    /// Notes every station before handing it on to the base class. The two cover methods only note
    /// and show no cover.
    /// </summary>
    sealed class NotingShop(List<string> calls) : ShopViewController
    {
        protected override void BeginPurchase(BaseShopItemView cell, IProductItem product)
        {
            calls.Add("begin");
            base.BeginPurchase(cell, product);
        }

        protected override void ShowLoading() => calls.Add("cover");

        protected override void HideLoading() => calls.Add("no cover");

        protected override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
        {
            // Asked before the base collects, so the note tells the state at the moment when
            // collecting begins.
            calls.Add($"collect, held back: {Economy.IsHeldBack("StreakFreeze".GetItemFactory()!)}");
            return base.CollectItem(cell, item, token);
        }

        protected override Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
        {
            calls.Add($"end {success}");
            return base.EndPurchase(success, cell, product);
        }
    }
}
