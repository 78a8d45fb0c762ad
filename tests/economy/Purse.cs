/*
 * Builds an economy around a clock that stands still until a test sets it, and can throw that
 * economy away and load it again. The constructor and Restart both go through Begin, which puts
 * transactors over the current save pages and replaces Economy. The document and nearly all item
 * configs outlive a restart, but items and listeners have to be taken from or registered with the
 * new Economy. Tests change a config or the clock, act on Economy and read amounts through the
 * indexer.
 */
using Tallymar;
using Wendlow;

namespace Tests.Economies;

/// A small economy with a clock of its own. What it saves goes through the player's document, as in the game.
sealed class Purse
{
    readonly WendlowUserData _document = new();
    SavePages _pages;

    public Purse()
    {
        _pages = Open();
        // Set here because a property initialiser cannot refer to other members of the instance.
        // The goals give spans of 100, 150 and 250.
        Experience.Tiers = [Tier(100, Cash, 5), Tier(250, Wheel, 1), Tier(500, Race, 1)];
        Begin();
    }

    public DateTime Now { get; set; } = new(2030, 5, 1, 10, 0, 0, DateTimeKind.Utc);

    public CurrencyItemConfig Cash { get; } = new() { TypeName = "Cash" };
    public CurrencyItemConfig Ticket { get; } = new() { TypeName = "Ticket" };
    public CappedItemConfig Shield { get; } = new() { TypeName = "Shield", Cap = 3 };
    public RechargableItemConfig Dice { get; } = new() { TypeName = "Dice", Config = new() { MaxAmount = 60, MinutesPerUnit = 3, UnitsPerGain = 5 } };
    public TieredCurrencyItemConfig Experience { get; } = new() { TypeName = "Experience" };
    public UpgradeItemConfig Wheel { get; } = new() { TypeName = "Wheel" };
    public UpgradeItemConfig Race { get; } = new() { TypeName = "Race", AlwaysOwned = true };
    public FreeItemConfig Free { get; } = new() { TypeName = "Free" };
    /// <summary>
    /// Each read makes another config, so two reads of Kit are not the same object, unlike the
    /// other items here.
    /// </summary>
    public BundleItemConfig Kit => new() { TypeName = "Kit", BundleLineItems = [new(100, Cash), new(5, Dice)] };

    /// Item types that a test adds; they are there from the next `Restart` on.
    public List<IItemFactory?> MoreTypes { get; } = [];
    public Func<IItemTransactor[]> MoreTransactors { get; set; } = () => [];
    public string Overrides { get; set; } = "[]";

    public ItemVisualsHandle Shop { get; } = new() { Name = "Shop" };
    public RewardedAdProductTransactor Films { get; } = new();
    public Economy Economy { get; private set; } = null!;
    public string Stored => Json.Write(Save());

    public int this[IItemFactory type] => Economy.GetItem(type)!.Amount;

    /// Saves, and begins anew with what was saved.
    public void Restart()
    {
        // Reading Stored copies the pages to the document, so this line also does the saving and
        // must come before new pages are opened. The comparison at the end then demands that
        // loading and saving again gives the same text.
        var before = Stored;
        _pages = Open();
        Begin();
        Assert.Equal(before, Stored);
    }

    public void RestartWith(params IItemFactory?[] types)
    {
        MoreTypes.AddRange(types);
        Restart();
    }

    /// What listeners hear of a change.
    public List<string> Hear(Action change)
    {
        var heard = new List<string>();
        // The format shows the sign, as in "Dice +10 = 70", and the amount is read at the moment
        // of the call.
        void Note(IEconomyItem? item, IItemFactory type, int by) => heard.Add($"{type.TypeName} {by:+0;-0;0} = {item?.Amount}");
        Economy.RegisterItemUpdatedCallback(Note);
        change();
        Economy.UnregisterItemUpdatedCallback(Note);
        return heard;
    }

    static TierItem Tier(int goal, ScriptableObjectItemConfig reward, int amount) =>
        new() { TierGoal = goal, TierReward = new() { Rewards = [new(reward, amount)] } };

    SavePages Open() => new(() => _document, () => { });

    object? Save()
    {
        _pages.CopyToDocument();
        return _document.Currencies;
    }

    void Begin()
    {
        // Now is read at each call of the lambda, so moving the clock reaches an economy that is
        // already running.
        var injector = new ConfigEconomyInjector(_pages, () => Now)
        {
            ItemTransactors =
            [
                new CurrencyUserDataItemTransactor { SaveDataPageName = "currencies" },
                new CappedItemTransactor { SaveDataPageName = "capped" },
                new RechargingUserDataItemTransactor { SaveDataPageName = "recharging" },
                new TieredCurrencyUserDataItemTransactor { SaveDataPageName = "tiers" },
                new UpgradeItemTransactor { ExperienceItemConfig = Experience },
                new TrackItemCollectionTransactor { SaveDataPageName = "collections" },
                new BundleTransactor(),
                new CappedByLevelItemTransactor { SaveDataPageName = "levelled" },
                new LocalItemTransactor(),
                new NothingItemTransactor(),
                .. MoreTransactors(),
            ],
            ProductTransactors = [new ItemProductTransactor(), new FreeTransactor(), Films],
            EconomyVisuals = new(Shop),
        };
        // The configs go in first, then the overrides, and only then is the economy resolved.
        // Blocking on the task keeps the constructor and Restart synchronous.
        injector.AddItemConfigs([Cash, Ticket, Shield, Dice, Experience, Wheel, Race, Free, Kit, .. MoreTypes]);
        injector.OverrideConfig(Json.Read<List<RemoteItemConfig>>(Overrides));
        injector.ResolveDependenciesAsync(default).GetAwaiter().GetResult();
        Economy = injector.Economy;
    }
}
