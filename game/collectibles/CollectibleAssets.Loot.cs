/*
 * Sets up all loot: card packs, boxes, crates and the three wheels. The properties hand their
 * numbers to the helpers Pack, Box, Crate, CrateTiers and Wheel, which turn them into item types
 * and weighted tables. Nothing is drawn by lot here; the tables only carry weights and chances to
 * the views that open the loot. Tables are built on first read and then kept, while item types are
 * asked for by name through all.Items.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

/// What is won by luck, and how likely. Every list by rarity runs from the common to the legendary.
partial class CollectibleAssets
{
    /// <summary>
    /// GetValues sorts by number, so position and (int)rarity agree, from 0 for Common to 4 for
    /// Legendary. The weights and upgrade chances below rely on that order.
    /// </summary>
    static readonly Rarity[] Rarities = Enum.GetValues<Rarity>();

    /// All that the player opens, in this order.
    public IReadOnlyList<ScriptableObjectItemConfig> Loot =>
        [LootBox, LootCrate, PremiumLootCrate, CardPackItemConfig, RareCardPackItemConfig, PremiumCardPackItemConfig];

    public CollectibleCardLootDropItemConfig CollectibleCardLootDropItemConfig => all.Items.Item<CollectibleCardLootDropItemConfig>();
    public CollectibleCrateLootDropItemConfig CollectibleCrateLootDropItemConfig => all.Items.Item<CollectibleCrateLootDropItemConfig>();

    // A pack holds at most `cards`, and may hold a single one. The first card of a better pack is as rare as the pack itself, if it need not be new;
    // of the others the weights say how many in a hundred have which rarity.

    public CardPackItemConfig CardPackItemConfig => Pack("art:card-pack", Hues.Info, cards: 3, Rarity.Common, noDuplicates: 40, [70, 24, 5, 1, 0]);
    /// <summary>
    /// Against the common pack, weight moves up the list: Common falls from 70 to 50 and Rare rises
    /// from 24 to 35. The five weights of each pack add up to 100; keep that when changing one.
    /// </summary>
    public CardPackItemConfig RareCardPackItemConfig => Pack("art:card-pack-rare", Hues.Event, cards: 4, Rarity.Rare, noDuplicates: 60, [50, 35, 12, 2, 1]);
    public CardPackItemConfig PremiumCardPackItemConfig =>
        Pack("art:card-pack-premium", Hues.Legendary, cards: 5, Rarity.Epic, noDuplicates: 80, [30, 35, 22, 10, 3]);

    /// <summary>
    /// LootBoxes is read inside the lambda, so the tiers are built only when a view is wanted, not
    /// when the item type is set up.
    /// </summary>
    public SealedLootItemConfig LootBox => all.Items.Item<SealedLootItemConfig>(it =>
        it.CollectView = () => new CollectLootBoxItemView(all.Items.RowVisuals) { LootBoxRewardsConfig = it, LootBoxes = LootBoxes });

    public SealedLootItemConfig LootCrate => Crate(LootCrates);
    public SealedLootItemConfig PremiumLootCrate => Crate(PremiumLootCrates);

    /// <summary>
    /// One box for each rarity, in rising order. The better the box, the smaller its chance to
    /// upgrade; it ends at 0 for Legendary, above which there is no tier.
    /// </summary>
    public IReadOnlyList<TrailmoorLootBox> LootBoxes => field ??=
    [
        Box(Rarity.Common, upgrade: 0.5f, cash: 50, dice: 5, CardPackItemConfig),
        Box(Rarity.Rare, upgrade: 0.35f, cash: 100, dice: 8, CardPackItemConfig),
        Box(Rarity.Epic, upgrade: 0.25f, cash: 200, dice: 12, RareCardPackItemConfig),
        Box(Rarity.Mythic, upgrade: 0.15f, cash: 400, dice: 20, RareCardPackItemConfig),
        Box(Rarity.Legendary, upgrade: 0, cash: 1000, dice: 40, PremiumCardPackItemConfig),
    ];

    /// <summary>
    /// The upgrade chances are picked by (int)rarity, so each list needs five entries; a shorter
    /// one would throw while the tiers are built. Golden crates upgrade more easily in every tier
    /// but the last, where both have 0.
    /// </summary>
    public IReadOnlyList<TrailmoorLootCrate> LootCrates => field ??= CrateTiers(golden: false, [0.4f, 0.3f, 0.2f, 0.1f, 0]);
    public IReadOnlyList<TrailmoorLootCrate> PremiumLootCrates => field ??= CrateTiers(golden: true, [0.6f, 0.5f, 0.35f, 0.25f, 0]);

    /// <summary>
    /// The free wheel and the ad wheel have the same prizes and weights, but the second pays
    /// double. The golden one pays four times as much and also swaps in the better pack and crate.
    /// </summary>
    public SpinWheelLootTable FreeWheelLootTable => field ??= Wheel(times: 1, CardPackItemConfig, LootCrate);
    public SpinWheelLootTable AdWheelLootTable => field ??= Wheel(times: 2, CardPackItemConfig, LootCrate);
    public SpinWheelLootTable GoldenWheelLootTable => field ??= Wheel(times: 4, PremiumCardPackItemConfig, PremiumLootCrate);

    /// <summary>
    /// Pairs the weights with the rarities by position: 70, 24, 5, 1, 0 gives Common 70 and
    /// Legendary 0. Zip stops at the shorter list, so a forgotten weight drops its rarity without
    /// an error.
    /// </summary>
    static CollectibleLootItem[] ByRarity(params int[] weights) => [.. Rarities.Zip(weights, (rarity, weight) => new CollectibleLootItem(rarity, weight))];

    /// Neighbours on the wheel are always of different kinds.
    SpinWheelLootTable Wheel(int times, IItemFactory pack, IItemFactory crate)
    {
        var cash = all.Items.Cash;
        var dice = all.Items.Dice;
        // Only the amount is multiplied, never the weight: 25 cash becomes 100 on the golden
        // wheel, and one pack becomes four, at unchanged odds. The last argument marks prizes
        // whose type has a collect view of its own.
        SpinWheelLootItem Prize(int amount, IItemFactory type, int weight) => new(new(amount * times, type), weight, type is IStandaloneCollectView);
        return new()
        {
            LootItems =
            [
                Prize(25, cash, 20), Prize(5, dice, 12), Prize(1, LootBox, 2), Prize(100, cash, 12), Prize(3, dice, 16), Prize(1, pack, 2),
                Prize(50, cash, 18), Prize(10, dice, 5), Prize(1, crate, 1), Prize(250, cash, 4), Prize(1, all.Items.NoCapShieldItemConfig, 8),
            ],
        };
    }

    /// <summary>
    /// The three prizes weigh 40, 35 and 25 in every tier; a better box differs in the amounts, the
    /// pack and the chance to upgrade.
    /// </summary>
    TrailmoorLootBox Box(Rarity rarity, float upgrade, int cash, int dice, CardPackItemConfig pack) => new()
    {
        TrailmoorLootTable = new() { LootItems = [new(new(cash, all.Items.Cash), 40), new(new(dice, all.Items.Dice), 35), new(new(1, pack), 25)] },
        UpgradeChance = upgrade,
        Rarity = rarity,
        Color = rarity.Tone(),
        Drawing = new ParcelDrawing(rarity.Tone()),
        I2String = $"Box/{rarity}",
    };

    /// <summary>
    /// The compiler fills in the name of the calling property, "LootCrate" or "PremiumLootCrate",
    /// which keeps two items of the same type apart. Called from another member, the item would get
    /// another name.
    /// </summary>
    SealedLootItemConfig Crate(IReadOnlyList<TrailmoorLootCrate> tiers, [CallerMemberName] string name = "") =>
        all.Items.Item<SealedLootItemConfig>(it =>
            it.CollectView = () => new CollectLootCrateItemView { LootCrateRewardsConfig = it, LootCrates = tiers }, name);

    /// A golden crate never stands in grey light, and brings something that the player is missing, while there is any.
    TrailmoorLootCrate[] CrateTiers(bool golden, float[] upgrades) =>
    [
        .. Rarities.Select(rarity => new TrailmoorLootCrate
        {
            LootCrateLootTable = new()
            {
                LootItems = [new(new BundleLineItem(1, CollectibleCrateLootDropItemConfig)) { CollectiblesRarities = ByRarity(40, 25, 15, 8, 4) }],
                LootTableRarity = rarity,
                NoDuplicateChance = 70,
                NoDuplicates = golden,
                CollectibleCrateLootDropItemConfig = CollectibleCrateLootDropItemConfig,
            },
            UpgradeChance = upgrades[(int)rarity],
            Rarity = rarity,
            Color = golden && rarity == Rarity.Common ? Hues.Gold.Deep(0.76f) : rarity.Tone(),
            Drawing = golden ? new ChestDrawing(rarity.Tone()) : new PresentDrawing(rarity.Tone()),
            I2String = golden ? $"GoldenCrate/{rarity}" : $"Crate/{rarity}",
        }),
    ];

    /// <summary>
    /// Takes its name from the calling property, as Crate does, so renaming one of the pack
    /// properties renames its item too.
    /// </summary>
    CardPackItemConfig Pack(string foil, SKColor color, int cards, Rarity rarity, int noDuplicates, int[] weights, [CallerMemberName] string name = "") =>
        all.Items.Item<CardPackItemConfig>(it =>
        {
            it.Material = Picture.Shipped(foil);
            it.Rarity = rarity;
            it.Color = color;
            it.I2String = $"Pack/{rarity}";
            // The tab is looked up only when the view is made. Read at once, it would lead back
            // here, since the tab takes Trades and those take the packs.
            it.CollectView = () => new CollectCardPackItemView(all.Items.RowVisuals) { MoveTargetHandle = CollectiblesTab.MoveTarget };
            // The pack's rarity goes in twice, as the table's rarity and as a number for the
            // minimum: 0 for the common pack, 1 for the rare and 2 for the premium one. The number
            // of cards is the amount of the single line.
            it.LootTable = new()
            {
                LootItems = [new(new BundleLineItem(cards, CollectibleCardLootDropItemConfig)) { CollectiblesRarities = ByRarity(weights) }],
                LootTableRarity = rarity,
                MinimumCardDropIndex = (int)rarity,
                NoDuplicateChance = noDuplicates,
                CollectibleCardsDropItemConfig = CollectibleCardLootDropItemConfig,
            };
        }, name);
}
