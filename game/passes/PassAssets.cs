/*
 * Defines the travel pass and the explorer pass, with their seasons, products and small popups.
 * Each pass is a catalogue entry whose callback sets its name and unlock item through Open, links
 * its screens and registers its banner. The schedules take their Ids from the TypeName of the
 * contents, so the two must stay in step. Asking for one entry also asks for those it links to,
 * and some of these point back to the pass.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Made on first use and then kept, and with it the schedules that it holds.
    /// </summary>
    public PassAssets Passes => field ??= new(_catalogue, this);
}

/// The passes: when they run, what their tracks cost, and the small popups round them. Their ladders stand in the settings.
public sealed partial class PassAssets(Catalogue assets, Assets all)
{
    /// Each player's seasons follow one another from her first start on. The list of passes is always open.
    public IReadOnlyList<IFeature> Schedules => field ??=
    [
        Seasons(TravelPass, TimeSpan.FromDays(28), restMinutes: 1),
        Seasons(ExplorerPass, TimeSpan.FromDays(14), restMinutes: 60),
        Always(nameof(PassesEventContent)),
    ];

    /// <summary>
    /// The same three as in Schedules, where each has an entry whose Id is its TypeName.
    /// </summary>
    public IReadOnlyList<BaseGameEvent> Contents => [TravelPass, ExplorerPass, PassesEventContent];

    public TravelPassEventContent TravelPass => assets.Get<TravelPassEventContent>(it =>
    {
        // Comes first, because the HUD button below is registered under the TypeName set here.
        Open(it, TravelPassEventContent.StoredName, all.Items.TravelPassUnlock);
        it.EventViewController = TravelPassScreen;
        it.CollectViewController = TravelPassEnded;
        it.DiceItemConfig = all.Items.Dice;
        it.GoldConfig = all.Items.GoldPass;
        it.DiamondConfig = all.Items.DiamondPass;
        it.GoldToDiamondConfig = all.Items.GoldToDiamondPass;
        // Each call adds one more look to a list, so a second run of this callback would give the
        // pass a second banner.
        AddBanner(it, "Passes/Travel", TravelPassScreen, () => new TravelPassBannerItemView(PassListVisuals, all.Items.RowVisuals));
        all.Hud.AddButton(HUDSide.Left, it.TypeName, () => new PassHUDButtonItemView(PassListVisuals) { Priority = 1, ViewController = TravelPassScreen });
    }, TravelPassEventContent.StoredName);

    /// A grouped pass whose points come from right answers.
    public PassEventContentConfig ExplorerPass => assets.Get<PassEventContentConfig>(it =>
    {
        Open(it, nameof(ExplorerPass), ExplorerPassUnlock);
        it.PassViewController = GroupedPassScreen;
        it.ExpiredViewController = ExplorerPassEnded;
        it.HowToPlayViewController = ExplorerPassHowToPlay;
        AddBanner(it, "Passes/Explorer", GroupedPassScreen, () => new PassBannerItemView(PassListVisuals, all.Items.RowVisuals));
    });

    /// <summary>
    /// The explorer pass and the list of passes both name this item as their requirement. The
    /// travel pass has another.
    /// </summary>
    public UpgradeItemConfig ExplorerPassUnlock => all.Items.Item<UpgradeItemConfig>(it => it.Cap = 1);

    public PassEventDataTransactor GroupedPasses => assets.Get<PassEventDataTransactor>(it => it.SaveDataPageName = "passes");

    /// <summary>
    /// Gold first and the step to diamond later cost 6000 + 6500 = 12500 cash, 500 more than
    /// diamond at once.
    /// </summary>
    public ScaledProductBundleItemConfig GoldPassProduct => Product(6000, all.Items.GoldPass);
    public ScaledProductBundleItemConfig DiamondPassProduct => Product(12000, all.Items.DiamondPass);
    public ScaledProductBundleItemConfig GoldToDiamondPassProduct => Product(6500, all.Items.GoldToDiamondPass);

    /// Opens a group of the pass. It holds no items: what she gets is the group.
    public ScaledProductBundleItemConfig ExplorerGroupProduct => Product(4000, null);

    public PassInfoViewController PassInfoScreen => assets.Get<PassInfoViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PassInfoView(all.Items.RowVisuals));
        it.PassEventContent = TravelPass;
    });

    public PassOnboardingViewController PassOnboardingScreen =>
        assets.Get<PassOnboardingViewController>(it => it.ViewLoader = ViewLoader.Template(() => new PassOnboardingView()));

    public BasePassContentViewController PassContentScreen =>
        assets.Get<BasePassContentViewController>(it => it.ViewLoader = ViewLoader.Template(() => new BasePassContentView(all.Items.RowVisuals)));

    /// <summary>
    /// The pass is given as a function, so it is looked up only when the callback runs and not at
    /// each use of this property.
    /// </summary>
    public PassExpireViewController TravelPassEnded => Ended(() => TravelPass, "Passes/Travel", () => Icons.TravelPass);
    public PassExpireViewController ExplorerPassEnded => Ended(() => ExplorerPass, "Passes/Explorer", () => Compass);

    public HowToPlayViewController ExplorerPassHowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() =>
        new HowToPlayView(
            Terms.Get("Passes/Explorer"),
            new(Icons.Knowledge, Terms.Get("Passes/ExplorerHowToScore")),
            new(Icons.Gift, Terms.Get("Passes/ExplorerHowToClaim")),
            new(Compass, Terms.Get("Passes/ExplorerHowToUpgrade"))), destroyAfterUse: true));

    static Picture Compass => Picture.Shipped("compass");

    /// <summary>
    /// What all contents here have in common. The TypeName has to be set before a schedule or a
    /// button reads it.
    /// </summary>
    static void Open(BaseGameEvent content, string typeName, UpgradeItemConfig unlock)
    {
        content.TypeName = typeName;
        content.DevMenuCategory = "Passes";
        content.Enabled = true;
        content.UnlockRequirementItemConfig = unlock;
    }

    /// Runs without a break. Its end is far away, since no season outlasts its calendar.
    static TimedFeatureSchedule Always(string id) => new(enabled: true, new(2025, 2, 1), new(2099, 1, 1)) { Id = id };

    /// <summary>
    /// The open-ended schedule is the frame, and the length and the rest divide it into seasons.
    /// The passes do not keep step: two explorer rounds take 2 × (14 days + 60 minutes) = 28 days
    /// and 2 hours, one travel round 28 days and 1 minute.
    /// </summary>
    static ActivatedFeatureSchedule Seasons(EventContent pass, TimeSpan length, int restMinutes) =>
        new(Always(pass.TypeName), length) { Id = pass.TypeName, CooldownMinutes = restMinutes };

    /// <summary>
    /// The item is named after the property that calls this, such as GoldPassProduct, so renaming
    /// the property renames the item. Without a pass the bundle is empty; otherwise it holds one
    /// piece of it.
    /// </summary>
    ScaledProductBundleItemConfig Product(int cash, CurrencyItemConfig? pass, [CallerMemberName] string name = "") =>
        all.Items.Item<ScaledProductBundleItemConfig>(it =>
        {
            it.Price = new(cash, all.Items.Cash);
            it.BundleLineItems = pass == null ? [] : [new(1, pass)];
        }, name);

    PassExpireViewController Ended(Func<EventContent> pass, string title, Func<Picture> icon, [CallerMemberName] string name = "") =>
        assets.Get<PassExpireViewController>(it =>
        {
            // The title is translated and the icon fetched when the view is made, not when the
            // screen is set up.
            it.ViewLoader = ViewLoader.Template(() => new PassExpireView(Terms.Get(title), icon()));
            it.FeatureController = all.Events.EventFeatureController;
            it.PassContent = pass();
        }, name);
}
