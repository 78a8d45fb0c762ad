/*
 * Shows price buttons in their different states, and popups and cells for choosing a reward.
 * Prices builds a tiny economy of its own and spends from it until the balances match the labels.
 * Choice and ChoiceCellAndMarks take their items from ItemSamples.Open instead and need no
 * balance.
 */
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// What things cost, and rewards to choose from.
static class PriceSamples
{
    public static Node2D Prices()
    {
        // The handle stays empty; the pictures come from the ItemVisualConfigs of the items
        // themselves.
        var place = new ItemVisualsHandle();
        var cash = new CurrencyItemConfig { TypeName = "Cash", ItemVisualConfigs = [new ItemVisualConfig { Icon = Icons.Cash }] };
        var free = new FreeItemConfig { TypeName = "Free" };
        ScriptableObjectItemConfig[] films = [Film("Film"), Film("Watched")];
        ScriptableObjectItemConfig[] gifts = [Gift("Gift"), Gift("Taken")];
        var injector = new ConfigEconomyInjector(null, null)
        {
            ItemTransactors = [new CurrencyUserDataItemTransactor(), new RechargingUserDataItemTransactor()],
            EconomyVisuals = new(place),
        };
        // Items must be registered before the dependencies are resolved, and a type that is
        // missing here has no place in this economy.
        injector.AddItemConfigs([cash, free, .. films, .. gifts]);
        // The task is not awaited, yet the lines below use the economy at once, so resolving has
        // to get far enough before its first wait.
        injector.ResolveDependenciesAsync(default).Forget();
        var economy = injector.Economy;
        // 2000 cash covers the price of 1500 but not the one of 1,200,000.
        economy.AddItem(cash.Create(2000));
        // Films start with three views a day, so the first is left with two and the second with
        // none.
        economy.RemoveItem(films[0].Create(1));
        economy.RemoveItem(films[1].Create(3));
        // A gift holds at most one, so taking it empties the second. At 0.5 minutes a unit it is
        // ready again after 30 seconds, and that line then stops showing a taken gift.
        economy.RemoveItem(gifts[1].Create(1));
        return new Card(Gaps.M)
        {
            Anchor = Anchor.Center,
            Width = 900,
            Children =
            [
                Line("Affordable", cash.Create(1500)),
                Line("Too dear", cash.Create(1_200_000)),
                Line("Free", free.Create(1)),
                Line("For a film", films[0].Create(0)),
                Line("No films left", films[1].Create(0)),
                Line("A gift that is ready", gifts[0].Create(1)),
                Line("A gift that was taken", gifts[1].Create(1)),
            ],
        };

        // Show gets the economy along with the price, as the button's state depends on the balance
        // and not on the price alone.
        Row Line(string what, IEconomyItem price)
        {
            var view = new PriceButtonItemView(place) { Width = 340 };
            view.Show(economy, price);
            return new(Gaps.M) { Children = [new Label { Text = what, Style = Fonts.Label, Grow = 1 }, view] };
        }

        static RewardedAdPlacement Film(string name) => new()
        {
            TypeName = name,
            Config = new() { DefaultViewsPerDay = 3 },
            ItemVisualConfigs = [new ItemVisualConfig { Icon = Picture.Shipped("clapper-board") }],
        };

        static RechargableItemConfig Gift(string name) => new() { TypeName = name, Config = new() { MaxAmount = 1, MinutesPerUnit = 0.5f, UnitsPerGain = 1 } };
    }

    public static Node2D Choice()
    {
        var (items, _) = ItemSamples.Open();
        var popup = new DynamicEconomyItemPopupView(items.ChoiceVisuals);
        // Four items to choose from, with one die passed separately as the second argument.
        popup.Init([items.Cash.Create(1500), items.Dice.Create(25), items.ShieldItemConfig.Create(2), items.StreakFreeze.Create(1)], items.Dice.Create(1));
        return popup;
    }

    /// A cell before the choice, and amounts as marks.
    public static Node2D ChoiceCellAndMarks()
    {
        var (items, _) = ItemSamples.Open();
        var cell = ItemTemplates.Chosen(items.RowVisuals);
        // The template must come with a button; clicking it only bumps the cell.
        cell.Button!.Clicked += cell.Bump;
        // The function makes a new star at each call, so the three cash below can be drawn as
        // separate marks.
        var stars = new SpriteFillEconomyItemView(() => new(Picture.Shipped("star")) { Size = new(72) });
        stars.Init(items.Cash.Create(3));
        return new Card(Gaps.M) { Anchor = Anchor.Center, Width = 600, Children = [new Row { Justify = Align.Center, Children = [cell] }, stars] };
    }
}
