using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public EconomyAssets Items => field ??= new(_catalogue, this);
}

/// The item types that the code names or that behave in a way of their own, and where balances are kept.
/// The names of types and pages are stored with every player.
/// How a type looks stands in the table of items; one that stands only there is a plain currency.
/// `SurplusCash` is no balance of its own, but what her newest city leaves of the cash. `DailyFreeItem` only times a reminder: the gifts are an offer.
public sealed class EconomyAssets(Catalogue assets, Assets all)
{
    readonly List<ScriptableObjectItemConfig> _types = [];

    public CurrencyItemConfig Cash => Item<CurrencyItemConfig>();
    public HasCashForLocalsController SurplusCash => Item<HasCashForLocalsController>(it => it.CashItemConfig = Cash, "Surplus_Cash");

    /// Until the service has sent its own numbers, `DiceSettings`.
    public RechargableItemConfig Dice => Item<RechargableItemConfig>(it => it.Config = new() { MaxAmount = 60, MinutesPerUnit = 3, UnitsPerGain = 5 });
    public RechargableItemConfig DailyFreeItem =>
        Item<RechargableItemConfig>(it => it.Config = new() { MaxAmount = 1, MinutesPerUnit = 24 * 60, UnitsPerGain = 1 });
    public CurrencyItemConfig TravelTicket => Item<CurrencyItemConfig>();
    public CurrencyItemConfig QuestionStreak => Item<CurrencyItemConfig>();
    public CurrencyItemConfig StreakFreeze => Item<CurrencyItemConfig>();
    public FreeItemConfig FreeItemConfig => Item<FreeItemConfig>();

    public CappedItemConfig ShieldItemConfig => Item<CappedItemConfig>(it =>
    {
        it.Cap = 3;
        it.CombinedItemConfig = NoCapShieldItemConfig;
    });
    public CurrencyItemConfig NoCapShieldItemConfig => Item<CurrencyItemConfig>();

    public CurrencyItemConfig GoldPass => Item<CurrencyItemConfig>();
    public CurrencyItemConfig DiamondPass => Item<CurrencyItemConfig>();
    public CurrencyItemConfig GoldToDiamondPass => Item<CurrencyItemConfig>();

    /// Counted anew from what the player has done; a gift of points would be `ThousandExperience`, which only the developer menu gives.
    public TieredCurrencyItemConfig Experience => Item<TieredCurrencyItemConfig>();
    public CurrencyItemConfig ThousandExperience => Item<CurrencyItemConfig>();

    public BundleItemConfig StartBundle =>
        Item<BundleItemConfig>(it => it.BundleLineItems = [new(60, Dice), new(100, Cash), new(1, ShieldItemConfig), new(1, StreakFreeze)]);

    public UpgradeItemConfig DailyStreakUnlock => Unlock<UpgradeItemConfig>();
    public UpgradeItemConfig SpinWheelUnlock => Unlock<UpgradeItemConfig>();
    public UpgradeItemConfig DiceMultiplierUnlock => Unlock<UpgradeItemConfig>();
    public UpgradeItemConfig AutoRollUnlock => Unlock<UpgradeItemConfig>();
    public UpgradeItemConfig TeamsUnlock => Unlock<UpgradeItemConfig>();
    public UpgradeItemConfig TravelPassUnlock => Unlock<UpgradeItemConfig>();
    public TileUpgradeItemConfig ChanceTileUnlock => Unlock<TileUpgradeItemConfig>();
    public TileUpgradeItemConfig SpinnerTileUnlock => Unlock<TileUpgradeItemConfig>();
    public GameEventUpgradeItemConfig RaceUnlock => Unlock<GameEventUpgradeItemConfig>();
    public GameEventUpgradeItemConfig LeagueUnlock => Unlock<GameEventUpgradeItemConfig>();
    public GameEventUpgradeItemConfig AirLiftUnlock => Unlock<GameEventUpgradeItemConfig>();
    public GameEventUpgradeItemConfig GateUnlock => Unlock<GameEventUpgradeItemConfig>();
    public GameEventUpgradeItemConfig TeamEventsUnlock => Unlock<GameEventUpgradeItemConfig>();

    // Who keeps which balances, and who collects prices. The economy takes those of every catalogue.

    public CurrencyUserDataItemTransactor Currencies => assets.Get<CurrencyUserDataItemTransactor>(it => it.SaveDataPageName = "currencies");
    public TieredCurrencyUserDataItemTransactor Tiers => assets.Get<TieredCurrencyUserDataItemTransactor>(it => it.SaveDataPageName = "tiers");
    public RechargingUserDataItemTransactor Refills => assets.Get<RechargingUserDataItemTransactor>(it => it.SaveDataPageName = "recharging");
    public CappedItemTransactor CappedBalances => assets.Get<CappedItemTransactor>(it => it.SaveDataPageName = "capped");
    public UpgradeItemTransactor Upgrades => assets.Get<UpgradeItemTransactor>(it => it.ExperienceItemConfig = Experience);
    public BundleTransactor Bundles => assets.Get<BundleTransactor>();
    public NothingItemTransactor NeverOwned => assets.Get<NothingItemTransactor>();
    public LocalItemTransactor Unsaved => assets.Get<LocalItemTransactor>();
    public SurplusCurrencyTransactor Surplus => assets.Get<SurplusCurrencyTransactor>();
    public ItemProductTransactor ItemPrices => assets.Get<ItemProductTransactor>();
    public FreeTransactor FreePrices => assets.Get<FreeTransactor>();

    public ItemVisualsHandle HudVisuals => assets.Place("Hud");

    /// Prizes on their way.
    public ItemVisualsHandle CollectVisuals => assets.Place("Collect");

    public ItemVisualsHandle GiftVisuals => assets.Place("Gift");

    /// Rewards that are promised or listed.
    public ItemVisualsHandle RowVisuals => assets.Get<ItemVisualsHandle>(it => it.Name = "Row");

    public ItemVisualsHandle CostVisuals => assets.Place("Cost");

    /// Rewards of which the player picks one.
    public ItemVisualsHandle ChoiceVisuals => assets.Place("Choice");

    /// What is for sale, as it stands in a shop.
    public ItemVisualsHandle CellVisuals => assets.Place("Cell");

    /// What is for sale, as the page of a carousel.
    public ItemVisualsHandle BannerVisuals => assets.Place("Banner");

    /// What else a product holds, listed in its cell.
    public ItemVisualsHandle ContentVisuals => assets.Place("Content");

    public ItemLooks Looks => field ??= new(all);

    public TallymarDevMenuTabController DevEconomyMenu => assets.Get<TallymarDevMenuTabController>(it =>
    {
        it.Icon = Icons.Cash;
        it.VisualsHandle = RowVisuals;
        it.Counted = Experience;
    });

    /// An economy that knows all these types. Features add theirs before it is put together.
    public ConfigEconomyInjector MakeEconomy(ISaveData saveData, Func<DateTime> getTime)
    {
        var economy = new ConfigEconomyInjector(saveData, getTime)
        {
            ItemTransactors = [.. assets.All<IItemTransactor>()],
            ProductTransactors = [.. assets.All<IProductTransactor>()],
            ItemLists = [.. assets.All<BaseItemConfigList>()],
            LanguageId = Terms.Language,
            EconomyVisuals = new([.. assets.All<ItemVisualsHandle>()]),
        };
        foreach (var look in all.Content.Items)
            Named(look.Type).ItemVisualConfigs = Looks.Of(look, Named(look.Type));
        var unknown = _types.Concat(assets.All<BaseGameEvent>()).Where(type => type.ItemVisualConfigs.Count == 0).ToArray();
        if (unknown.Length > 0)
            throw new KeyNotFoundException($"No file in content/items/ has a line for {string.Join(", ", unknown)}.");
        Looks.AddCounter<RefreshingEconomyItemView>(Cash, all.ShopPages.ShopTab);
        Looks.AddCounter<CappedEconomyItemView>(Dice, all.Shop.MainShop);
        Looks.AddCounter<HUDItemsEconomyItemView>(ShieldItemConfig, configure: it => it.NoCapItemConfig = NoCapShieldItemConfig);
        economy.AddItemConfigs(_types);
        Experience.Tiers = [.. all.Content.Levels.Select(Tier)];
        return economy;
    }

    /// For features, which make their own types before the economy is put together.
    public T Item<T>(Action<T>? configure = null, [CallerMemberName] string name = "") where T : ScriptableObjectItemConfig, new() => assets.Get<T>(it =>
    {
        _types.Add(it);
        it.TypeName = name;
        configure?.Invoke(it);
    }, name);

    /// What opens does so once and for all.
    T Unlock<T>([CallerMemberName] string name = "") where T : UpgradeItemConfig, new() => Item<T>(it => it.Cap = 1, name);

    ScriptableObjectItemConfig Named(string type) => assets.Named<ScriptableObjectItemConfig>(type) ?? Item<CurrencyItemConfig>(name: type);

    TierItem Tier(Level level) => new()
    {
        TierGoal = level.Goal,
        TierReward = new() { Rewards = [.. level.Rewards.Select(reward => new EconomyItemReward(Named(reward.ItemTypeName), reward.Amount))] },
    };
}
