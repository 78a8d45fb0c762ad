/*
 * Checks which view ends up in front when pages, popups and the loading screen open in different
 * orders. Open pushes a screen that stays until it is closed or cancelled and waits half a second;
 * Topmost then asks the interface what lies at the top left corner. Some tests push on a second
 * stack, so that two screens are open independently of each other.
 */
namespace Tests.UiFlow;

public sealed class ScreenOrderTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly FlowStack _stack = new(Game.RunToken);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_kept_page_comes_over_a_younger_one()
    {
        var kept = new Screen(new Page());
        Open(kept);
        kept.Close();
        Open(new Screen(new Page()));
        // The same view instance returns, older than the page opened in between, and still has to
        // come to the front.
        Open(kept);
        Assert.Same(kept.Shown, Topmost());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(Layers.Toasts)]
    public void A_page_comes_over_the_popup_that_opens_it(int layer)
    {
        var page = new Screen(new Page());
        Open(new Screen(new Gift { Layer = layer }));
        Open(page);
        Assert.Same(page.Shown, Topmost());
        page.Close();
        _loop.Step();
        Assert.IsType<Gift>(Topmost());
        // The page was raised above the popup only for as long as it was open; its layer returns
        // to 0, even when the popup sat on the toast layer.
        Assert.Equal(0, page.Shown.Layer);
    }

    [Fact]
    public void Pages_get_ready_behind_the_loading_screen_but_popups_come_over_it()
    {
        new FlowStack(Game.RunToken).Push(new SplashViewController()).Forget();
        Open(new Screen(new Page()));
        Assert.IsType<SplashView>(Topmost());
        Open(new Screen(new Gift()));
        Assert.IsType<Gift>(Topmost());
    }

    [Fact]
    public void A_popup_sinks_below_the_balances_when_the_loading_screen_has_gone()
    {
        var splash = new SplashViewController();
        new FlowStack(Game.RunToken).Push(splash).Forget();
        Open(new Screen(new Page()));
        var gift = new Screen(new Gift());
        Open(gift);
        splash.Close();
        new Player(_loop).Wait(2);
        // Still in front of the page, but lowered beneath the balances now that no loading screen
        // has to be topped.
        Assert.Same(gift.Shown, Topmost());
        Assert.True(gift.Shown.Layer < Layers.Balances);
    }

    [Fact]
    public void No_popup_that_comes_by_itself_covers_a_question_that_has_to_be_answered()
    {
        var question = new Screen(new Gift { Layer = Layers.Errors });
        new FlowStack(Game.RunToken).Push(question).Forget();
        Open(new Screen(new Gift()));
        Assert.Same(question.Shown, Topmost());
    }

    [Fact]
    public void A_view_with_a_stacker_comes_to_the_front_whenever_it_appears()
    {
        var stacked = new Page { Children = [new ViewStacker()] };
        var other = new Page();
        Scene.Current.Add(new Node2D { Children = [stacked, other] });
        // The stacker moved its view from index 0 to 1, behind its sibling in the list and so in
        // front of it, without hiding that sibling.
        Assert.Equal((1, true), (stacked.Index, other.Shown));
    }

    void Open(Screen screen)
    {
        _stack.Push(screen).Forget();
        new Player(_loop).Wait(0.5f);
    }

    /// <summary>
    /// The hit may be a part inside a view, so this climbs to the nearest view above it. Null means
    /// that nothing was hit or that no view encloses it.
    /// </summary>
    View? Topmost() => _loop.Interface.At(Vector2.Zero) is { } node ? node as View ?? node.FindAbove<View>() : null;

    sealed class Page : View
    {
        public Page() => Solid = true;
    }

    sealed class Gift : DOTweenViewPopupAnimation
    {
        public Gift() => Popup = new("Gift");
    }

    sealed class Screen : ManagedViewController<View>
    {
        public Screen(View view)
        {
            Shown = view;
            // Hands out the one instance given, so a test can compare it with what is in front.
            ViewLoader = ViewLoader.Template(() => view);
        }

        public View Shown { get; }

        public override void InitView(View view) { }
        public override Task InternalPush(FlowStack stack, View view, CancellationToken token) => Game.Until(() => false, token);
    }
}
