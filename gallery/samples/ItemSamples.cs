/*
 * Shows balances in counters, with buttons that add or take items. Open builds the items and their
 * economy and hands them to EconomyManager.Instance. The counters get the economy directly, while
 * the buttons reach it through that shared instance when clicked, so Open has to run first.
 * LevelSamples starts from Open too.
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
        var counters = new CurrencyHUDView();
        counters.Init([items.Cash, items.Dice, items.ShieldItemConfig], economy, items.HudVisuals);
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
                    Children = [Gain("+50 cash", items.Cash, 50), Gain("+3 dice", items.Dice, 3), Gain("+1 shield", items.ShieldItemConfig, 1), Spend("Throw 20 dice", items.Dice, 20)],
                },
            ],
        };

        static PushButton Gain(string text, IItemFactory type, int amount) =>
            Doing(text, Hues.Go, button => EconomyManager.Instance.AnimateCollectionAndAddItem(type.Create(amount), button, default, default));

        static PushButton Spend(string text, IItemFactory type, int amount) =>
            Doing(text, Hues.Play, button => EconomyManager.Instance.AnimateRemovalAndRemoveItem(type.Create(amount), button, default));
    }

    /// <summary>
    /// The handler passes the button itself to the work, so the animation knows the node it belongs
    /// to. A click cannot be awaited, so the task is let go.
    /// </summary>
    static PushButton Doing(string text, SKColor tone, Func<Node, Task> work)
    {
        var button = new PushButton(text, tone);
        button.Clicked += () => work(button).Forget();
        return button;
    }

    static (EconomyAssets Items, Economy Economy) Open()
    {
        var assets = new Assets { Content = GameContent.Shipped };
        assets.MakeAll();
        var items = assets.Items;
        // 0.05 minutes are 3 seconds. The config is set before MakeEconomy builds on these items.
        items.Dice.Config = new() { MaxAmount = 60, MinutesPerUnit = 0.05f, UnitsPerGain = 5 };
        var injector = items.MakeEconomy(new PlayerPrefsSaveData(), () => DateTime.UtcNow);
        injector.ResolveDependencies();
        // The instance is shared, so a later Open points it at another economy.
        EconomyManager.Instance.Init(injector.Economy, items.Cash, items.Experience, items.CollectVisuals, items.CostVisuals);
        return (items, injector.Economy);
    }
}
