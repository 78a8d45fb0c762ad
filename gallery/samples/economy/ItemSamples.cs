/*
 * Shows balances that change and the rewards that feed them. Open prepares the assets, the economy
 * and the shared EconomyManager, and the other economy samples use it too. Balances sends its
 * changes through the manager, which animates them; Rewards changes the economy directly, and its
 * views follow because they were bound to it. Doing makes the buttons for both.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Balances, and how prizes come to them.
static class ItemSamples
{
    /// Dice grow back every few seconds, also while the gallery is closed.
    public static Node2D Balances()
    {
        var (items, economy) = Open();
        var counters = new CurrencyHUDView(items.HudVisuals);
        // The counters are bound to the items first and told which of them to show afterwards, by
        // type name.
        counters.Init(economy.GetItems([items.Cash, items.Dice, items.ShieldItemConfig]), economy);
        counters.SetVisibleCurrencies(["Cash", "Dice", "ShieldItemConfig"]);
        return new Node2D
        {
            Children =
            [
                counters,
                new Column(Gaps.M)
                {
                    Anchor = Anchor.Center,
                    Width = Sizes.ButtonWidth,
                    Children =
                    [
                        Gain("+50 cash", items.Cash, 50),
                        Gain("+3 dice", items.Dice, 3),
                        Gain("+1 shield", items.ShieldItemConfig, 1),
                        Gain("A gift", items.Cash, 250, items.GiftVisuals),
                        Spend("Throw 20 dice", items.Dice, 20),
                    ],
                },
            ],
        };

        // The button itself is passed along as the node the animation belongs to. Without looks
        // the override is null; only "A gift" supplies one, so the same cash arrives in a
        // different way.
        static PushButton Gain(string text, IItemFactory type, int amount, ItemVisualsHandle? looks = null) =>
            Doing(text, Hues.Go,
                button => EconomyManager.Instance.AnimateCollectionAndAddItem(type.Create(amount), button, default, default, overrideVisualHandle: looks));

        static PushButton Spend(string text, IItemFactory type, int amount) =>
            Doing(text, Hues.Play, button => EconomyManager.Instance.AnimateRemovalAndRemoveItem(type.Create(amount), button, default, default));
    }

    /// What is listed counts on when it grows.
    public static Node2D Rewards()
    {
        var (items, economy) = Open();
        var cells = new Row(Gaps.M) { Justify = Align.Center };
        var rewards = new EconomyItemQuantityViewPool(cells, () => ItemTemplates.Reward(items.RowVisuals));
        var level = 0;
        // Stores the wrapped level and shows its reward in one go. With 4 tiers, "Next level" at
        // level 3 asks for 4, and 4 % 4 brings it back to 0.
        void Show(int next) => rewards.Init(items.Experience.Tiers[level = next % items.Experience.Tiers.Count].TierReward.EconomyItems());
        Show(0);

        var time = new Label { Style = Fonts.Small, Align = Align.Center };
        var dice = new Bar { Height = 44 };
        var score = new Bar { Height = 44, Tone = Hues.Go };
        var diceText = new Label { Style = Fonts.Label, Align = Align.Center };
        var scoreText = new Label { Style = Fonts.Label, Align = Align.Center };
        // The view draws nothing of its own: it writes to the label, the bar and the time text
        // handed to it here. The bar follows the share directly, while the one for levels below is
        // animated.
        var growing = new RechargingEconomyItemView
        {
            AmountText = diceText,
            SetProgress = new ImageFillSetProgress(share => dice.Value = share),
            SetRemainingTime = new I2TextSetRemainingTime(time) { TotalFormat = "+{REFILL_AMOUNT} in {0}" },
            Children = [new Column(Gaps.S) { Children = [diceText, dice, time] }],
        };
        var levels = new TieredEconomyItemView
        {
            AmountText = scoreText,
            Children = [new Column(Gaps.S) { Children = [scoreText, score] }],
            SetProgress = new ImageFillSetProgressAnimated(score)
        };
        // Both views are bound only after their parts are in place, since Init is where they first
        // have something to show.
        growing.Init(economy, items.Dice);
        levels.Init(economy, items.Experience);
        return new Card(Gaps.M)
        {
            Anchor = Anchor.Center,
            Width = 900,
            Children =
            [
                cells,
                Doing("Next level", Hues.Info, _ => { Show(level + 1); return Task.CompletedTask; }),
                growing,
                Doing("Throw 20 dice", Hues.Play, _ => { economy.RemoveItem(items.Dice.Create(20)); return Task.CompletedTask; }),
                levels,
                Doing("+7 points", Hues.Go, _ => { economy.AddItem(items.Experience.Create(7)); return Task.CompletedTask; }),
            ],
        };
    }

    /// <summary>
    /// The work returns a task so that animated and immediate actions fit the same button;
    /// immediate ones return a completed task. The click does not wait for it, so a second click
    /// can start more work before the first has ended.
    /// </summary>
    static PushButton Doing(string text, SKColor tone, Func<Node, Task> work)
    {
        var button = new PushButton(text, tone);
        button.Clicked += () => work(button).Forget();
        return button;
    }

    internal static (EconomyAssets Items, Economy Economy) Open()
    {
        var assets = new Assets { Content = GameContent.Shipped };
        // The assets have to be made before Items is read and configured.
        assets.MakeAll();
        var items = assets.Items;
        // 0.05 minutes is 3 seconds a unit, so 20 thrown dice take about a minute to return, and
        // an empty balance about three minutes to reach 60. It is set before the economy is made
        // from these items.
        items.Dice.Config = new() { MaxAmount = 60, MinutesPerUnit = 0.05f, UnitsPerGain = 5 };
        var injector = items.MakeEconomy(new PlayerPrefsSaveData(), () => DateTime.UtcNow);
        // Blocks until the dependencies are resolved, so callers get an economy they can use at
        // once.
        injector.ResolveDependenciesAsync(default).GetAwaiter().GetResult();
        // There is one manager, so each call to Open points it at the newest economy, and the
        // animated buttons work on that one.
        EconomyManager.Instance.Init(injector.Economy, items.Cash, items.Experience, items.CollectVisuals, items.CostVisuals);
        return (items, injector.Economy);
    }
}
