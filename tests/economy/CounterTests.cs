/*
 * Checks how counters, progress bars, countdowns and reward rows turn balances into text and
 * shares. xUnit builds the class anew for each case, so the loop, the player, the purse and the
 * label _text start fresh every time. Most tests tie a view to an item type with Follow, change
 * the balance with Add, let animations run with _player.Wait and then read _text or a captured
 * share. Tests of single amounts and reward rows hand items straight to the view, without the
 * economy.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class CounterTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Purse _purse = new();
    readonly Label _text = new();

    public CounterTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Thousands are shortened only from 10,000 on, with at most three digits after rounding:
    /// 12,345 becomes 12.3K and 1,234,567 becomes 1.23M. With the format "{1}{0}" a gain gets a
    /// plus, while a loss shows a single minus.
    /// </summary>
    [Theory]
    [InlineData(9999, "9,999")]
    [InlineData(10_000, "10K")]
    [InlineData(12_345, "12.3K")]
    [InlineData(999_999, "1000K")] // Millions begin only at the first whole one.
    [InlineData(1_234_567, "1.23M")]
    [InlineData(-15_000, "-15K")]
    [InlineData(5, "+5", "{1}{0}")]
    [InlineData(-3, "-3", "{1}{0}")]
    public void Amounts_are_short_and_say_whether_they_are_won(int amount, string text, string format = "")
    {
        new EconomyItemView { AmountText = _text, FormatThousands = true, AmountFormat = format }.Init(_purse.Cash.Create(amount));
        Assert.Equal(text, _text.Text);
    }

    [Fact]
    public void A_look_of_its_own_counts_before_the_usual_one()
    {
        var shop = new ItemVisualsHandle { Name = "Shop" };
        var row = new ItemVisualsHandle { Name = "Row", SkipDefault = true };
        // The usual look comes first in the list and the shop's own second, so the "Money"
        // expected below shows that a matching handle wins over list order.
        _purse.Cash.ItemVisualConfigs = [new ItemVisualConfig { SingularName = "Coin", PluralName = "Coins" },
            new ItemVisualConfig { VisualsHandle = shop, SingularName = "Money", MinVisibleAmount = 2 }];
        _purse.Ticket.ItemVisualConfigs = [new ItemVisualConfig { SingularName = "Ticket" }];
        var visuals = new EconomyVisuals(shop, row);
        // Shield has no look in this test, so its "Pass" can only come from this call, which runs
        // before Init collects the looks of the other two types.
        visuals.CreateNewVisuals(_purse.Shield, _purse.Ticket, [new(null, "Pass", null, null)]);
        visuals.Init([_purse.Cash, _purse.Ticket]);
        // Neither Money nor Ticket has a plural, so an amount of 5 still gives the singular name.
        Assert.Equal(["Money", "Ticket", "Pass"],
            new ITypedObject[] { _purse.Cash, _purse.Ticket, _purse.Shield }.Select(type => shop.GetVisualConfig(type)!.GetName(5)));
        // SkipDefault keeps the usual look of Cash out of this handle. Asking the item type itself
        // for "Row" still falls back to that look, and zero takes the plural, "Coins".
        Assert.Null(row.GetVisualConfig(_purse.Cash));
        Assert.Equal("Coins", _purse.Cash.GetItemVisualConfig("Row")!.GetName(0));

        var view = new EconomyItemView { AmountText = _text, VisualsHandle = shop };
        // One coin is below the MinVisibleAmount of 2 in the shop's look, so the text stays empty;
        // two coins just reach it.
        view.Init(_purse.Cash.Create(1));
        Assert.Equal("", _text.Text);
        view.Init(_purse.Cash.Create(2));
        Assert.Equal("2", _text.Text);
    }

    [Fact]
    public void A_counter_counts_to_the_balance_also_when_it_changes_on_the_way()
    {
        var counter = Follow(new RefreshingEconomyItemView { AmountText = _text, AnimateUpdate = true }, _purse.Cash);
        Add(_purse.Cash, 100);
        _player.Wait(0.15f);
        // LastAmount is the number on display, not the balance. Halfway through the count it must
        // be near 50, so the range fails both for a counter that jumps and for one that has not
        // started.
        Assert.InRange(counter.LastAmount, 30, 70);
        // The second gain arrives while the first is still being counted. The count must go on to
        // 200 without falling back below 100 or jumping to the end.
        Add(_purse.Cash, 100);
        _player.Wait(0.2f);
        Assert.InRange(counter.LastAmount, 100, 199);
        _player.Wait(0.4f);
        Assert.Equal("200", _text.Text);

        Add(_purse.Cash, 50);
        _player.Wait(0.1f);
        // A counter switched off in mid-count misses the next gain. When it is switched on again
        // it must show 300 at once, which is why no wait stands before the assert.
        counter.Active = false;
        Add(_purse.Cash, 50);
        counter.Active = true;
        Assert.Equal("300", _text.Text);

        // With callbacks held back the balance is 310 while the counter still shows 300. The two
        // increases add up to 55, but the count must stop at the balance: 310, not 355.
        _purse.Economy.PauseItemUpdatedCallbacks(_purse.Cash);
        Add(_purse.Cash, 10);
        counter.TriggerAnimateValueIncrease(5);
        counter.TriggerAnimateValueIncrease(50);
        _player.Wait(0.5f);
        Assert.Equal("310", _text.Text);
        counter.Destroy();
        _loop.Step();
        // The held update is let go only after the counter is destroyed and a step has run, so it
        // is sent with the view already gone.
        _purse.Economy.ResumeItemUpdatedCallbacks(_purse.Cash, withUpdate: true);
    }

    [Fact]
    public void A_counter_that_is_let_go_between_two_parts_still_comes_to_the_balance()
    {
        var counter = Follow(new RefreshingEconomyItemView { AmountText = _text, AnimateUpdate = true }, _purse.Cash);
        _purse.Economy.PauseItemUpdatedCallbacks(_purse.Cash);
        Add(_purse.Cash, 100);
        // The two increases make only 20 of the 100 that were won. The rest must come from the
        // update sent by the resume between them, even though another increase starts right after
        // it.
        counter.TriggerAnimateValueIncrease(10);
        _player.Wait(0.1f);
        _purse.Economy.ResumeItemUpdatedCallbacks(_purse.Cash, withUpdate: true);
        counter.TriggerAnimateValueIncrease(10);
        _player.Wait(1);
        Assert.Equal("100", _text.Text);
    }

    [Fact]
    public void Limits_and_goals_show_how_far_it_is()
    {
        // The bar hands every share it is given to this list, so shares[^1] is the latest one.
        var shares = new List<float>();
        var bar = new ImageFillSetProgress(shares.Add);
        Follow(new CappedEconomyItemView { AmountText = _text, SetProgress = bar }, _purse.Shield);
        Add(_purse.Shield, 3);
        Assert.Equal(("3/3", 1), (_text.Text, shares[^1]));
        _purse.Shield.Cap = 0;
        // Adding nothing still applies the new cap and tells the view. The balance drops from 3 to
        // 0, and 0 of 0 must count as full instead of dividing by zero.
        Add(_purse.Shield, 0);
        Assert.Equal(("0/0", 1), (_text.Text, shares[^1]));

        var level = new Label();
        Follow(new TieredEconomyItemView { AmountText = _text, TierText = level, SetProgress = bar }, _purse.Experience);
        // The first tier takes 100 points, so 101 leaves 1 of 150 in tier 2. That share is about
        // 0.007 but is shown as 0.01.
        Add(_purse.Experience, 101);
        Assert.Equal(("1/150", "2", 0.01f), (_text.Text, level.Text, shares[^1]));
        // A tier that has been started never looks empty, and one that is not finished never looks
        // full: 0.4 of 100 is lifted to 0.01 and 99.6 is held at 0.99.
        Assert.Equal([0.01f, 0.5f, 0.99f], new[] { 0.4f, 50, 99.6f }.Select(progress => TieredEconomyItemView.ShownShare(progress, 100)));
    }

    [Fact]
    public void A_collection_counts_its_parts_and_says_when_its_reward_is_due()
    {
        var travelKit = new TravelKit([_purse.Ticket, _purse.Shield]) { TypeName = "TravelKit" };
        // The economy must know the collection before Follow ties a view to it.
        _purse.Economy.AddFactories([travelKit]);
        var claimable = new BoolStateChanger();
        var claimed = new BoolStateChanger();
        var view = Follow(new CollectionEconomyItemView
        {
            AmountText = _text,
            SetProgress = new MultiSetProgress(),
            ClaimableStateChanger = claimable,
            ClaimedStateChanger = claimed,
        }, travelKit);
        // What counts is whether a part is held, not how many of it: five tickets make one of two
        // parts.
        Add(_purse.Ticket, 5);
        Assert.Equal(("1/2", false), (_text.Text, claimable.CurrentState));
        Add(_purse.Shield, 3);
        Assert.Equal(("2/2", true, false), (_text.Text, claimable.CurrentState, claimed.CurrentState));
        ((TrackItemCollectionCurrencyItem)_purse.Economy.GetItem(travelKit)!).IsClaimed = true;
        // The claimed flag was set directly on the held item, without going through the economy,
        // so the view is initialised again to read it.
        view.Init(_purse.Economy, travelKit);
        Assert.True(claimed.CurrentState);
    }

    [Fact]
    public void Dice_say_when_more_will_come()
    {
        var time = new Label();
        Follow(new RechargingEconomyItemView
        {
            AmountText = _text,
            SetRemainingTime = new I2TextSetRemainingTime(time) { TotalFormat = "+{REFILL_AMOUNT} in {0}" }
        }, _purse.Dice);
        Assert.Equal("Full", time.Text);
        // The purse starts with all 60 dice, and taking one starts the refill. Its clock, Now, is
        // moved by hand and does not follow _player.Wait: 90 of the 180 seconds have passed, which
        // leaves 1m 30s. The text promises the full refill of 5 although only one die is missing.
        _purse.Economy.RemoveItem(_purse.Dice.Create(1));
        _purse.Now += TimeSpan.FromSeconds(90);
        _player.Wait(1.1f);
        Assert.Equal(("59/60", "+5 in 1m 30s"), (_text.Text, time.Text));
    }

    [Theory]
    [InlineData(0.8f, 0.3f, 0.3f)]
    [InlineData(0.8f, 1, 0)]
    [InlineData(0.8f, 0, 0)]
    [InlineData(0, 1, 1)] // From empty to full in one go, it stays full.
    public void A_bar_fills_up_for_0_and_1_and_begins_anew_for_any_other_smaller_share(float from, float target, float end)
    {
        var fill = from;
        // Only values the bar writes are recorded, not the share it starts from. From 0.8 to 0.3
        // the highest must be 0.3, which shows that the bar restarts from below instead of sliding
        // back or filling up first.
        var highest = 0f;
        var bar = new ImageFillSetProgressAnimated(Scene.Current, () => fill, value =>
        {
            fill = value;
            highest = Math.Max(highest, value);
        });
        bar.SetProgress(target);
        _player.Wait(0.5f);
        Assert.Equal(end, fill);
        // The pattern "0 or 1" belongs to target alone. A bar that already shows something must
        // reach 1 for either target before it ends at 0.
        Assert.Equal(from > 0 && target is 0 or 1 ? 1 : target, highest, 3);
    }

    [Fact]
    public void Rewards_stand_in_their_order_and_count_when_they_grow()
    {
        var rows = new EconomyItemQuantityViewPool(Scene.Current.Add(new Node2D()), () => new() { AmountText = new() });
        string[] Texts() => [.. rows.ItemViews.Select(row => $"{row.TypeName} {row.AmountText!.Text}")];
        rows.Init([_purse.Cash.Create(100), _purse.Cash.Create(50)]);
        Assert.Equal(["Cash 100", "Cash 50"], Texts());
        // The first row keeps its type, so it counts up from 100 to 400. The second changes from
        // Cash to Dice and must show its new amount at once, without counting from 50.
        rows.Init([_purse.Cash.Create(400), _purse.Dice.Create(3)]);
        Assert.Equal("Dice 3", Texts()[1]);
        _player.Wait(0.15f);
        Assert.InRange(int.Parse(rows.ItemViews[0].AmountText!.Text), 101, 399);
        _player.Wait(0.3f);
        Assert.Equal(["Cash 400", "Dice 3"], Texts());

        // A row is hidden just before the list gets shorter, so hiding and reusing rows overlap;
        // after the wait only the new row may be left.
        rows.ItemViews[0].HideItem();
        rows.Init([_purse.Dice.Create(1)]);
        _player.Wait(0.3f);
        Assert.Equal(["Dice 1"], Texts());
        rows.Init(new List<EconomyItemQuantity>());
        Assert.Empty(rows.ItemViews);
    }

    [Theory]
    // Five dice come every three minutes: from 3 to half of the 60 that is six times, and from 30 to all of them, too.
    [InlineData(3, "+5 in 18m 0s")]
    [InlineData(30, "+5 in 18m 0s")]
    [InlineData(59, "+5 in 3m 0s")]
    public void A_countdown_can_run_to_the_next_half_of_the_maximum(int held, string text)
    {
        // Removing the difference from the initial 60 leaves exactly the held number. From 3 to 30
        // are 27 dice, which round up to six refills; 30 already stands on a half, so the next
        // goal is 60.
        _purse.Economy.RemoveItem(_purse.Dice.Create(60 - held));
        var time = new TextSetRemainingTime(_text) { TotalFormat = "+{REFILL_AMOUNT} in {0}" };
        Follow(new RechargingEconomyItemView { SetRemainingTime = time, DivideAmountForNext = 2 }, _purse.Dice);
        Assert.Equal(text, _text.Text);
    }

    [Fact]
    public void A_bar_that_is_given_to_another_type_ends_on_the_new_share()
    {
        var bar = Scene.Current.Add(new Bar());
        Add(_purse.Shield, 1);
        var view = Follow(new CappedEconomyItemView { SetProgress = new ImageFillSetProgressAnimated(bar) }, _purse.Shield);
        _player.Wait(0.1f);
        // The bar is still moving towards 1 of 3 shields when the view changes to the dice, which
        // are full. The older animation must not write over the new share, and the full bar must
        // stay at 1.
        view.Init(_purse.Economy, _purse.Dice);
        _player.Wait(1);
        Assert.Equal(1, bar.Value);
    }

    /// <summary>
    /// Halves go to the even neighbour: 187.5 becomes 188 and 12.5 becomes 12. The dice keep their
    /// amount whatever the scale.
    /// </summary>
    [Theory]
    [InlineData(125, 1.5f, 188)]
    [InlineData(25, 0.5f, 12)]
    public void Only_cash_grows_with_the_city(int amount, float scale, int cash)
    {
        var reward = new EconomyItemQuantities { ItemQuantities = [new(_purse.Cash, amount), new(_purse.Dice, amount)] };
        Assert.Equal([cash, amount], new EconomyItemQuantities(reward, scale).GetEconomyItems().Select(item => item.Amount));
    }

    /// <summary>
    /// Puts the view on the scene before Init ties it to the economy, and returns it with its own
    /// type so that a test can keep driving it.
    /// </summary>
    T Follow<T>(T view, IItemFactory type) where T : RefreshingEconomyItemView
    {
        Scene.Current.Add(view);
        view.Init(_purse.Economy, type);
        return view;
    }

    void Add(IItemFactory type, int amount) => _purse.Economy.AddItem(type.Create(amount));

    /// <summary>
    /// A collection whose state follows from the parts it tracks, so Create ignores the amount.
    /// ItemTransactorType names the transactor that has to keep it.
    /// </summary>
    sealed class TravelKit(IReadOnlyList<IItemFactory> parts) : CurrencyItemConfig, ICollectionItemConfig
    {
        public IReadOnlyList<IItemFactory> ItemsToTrack => parts;
        public override Type ItemTransactorType => typeof(TrackItemCollectionTransactor);
        public override IEconomyItem Create(int amount) => new TrackItemCollectionCurrencyItem(TypeName);
    }
}
